import { Camera } from 'expo-camera';

export { CameraPreview } from './CameraPreview';
export type { CameraHandle, CameraPreviewProps, Shot } from './types';

export const camera = {
  isAllowed: async (): Promise<boolean> => (await Camera.getCameraPermissionsAsync()).granted,
  ask: async (): Promise<boolean> => (await Camera.requestCameraPermissionsAsync()).granted,
};
