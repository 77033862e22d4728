import { Camera } from 'expo-camera';

export { CameraPreview } from './CameraPreview';
export { CodeScanner } from './CodeScanner';
export type { CameraHandle, CameraPreviewProps, CodeScannerProps, Shot } from './types';

export const camera = {
  isAllowed: async (): Promise<boolean> => (await Camera.getCameraPermissionsAsync()).granted,
  ask: async (): Promise<boolean> => (await Camera.requestCameraPermissionsAsync()).granted,
};
