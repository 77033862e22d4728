import { CameraView } from 'expo-camera';
import type { CodeScannerProps } from './types';

export const CodeScanner = ({ onScanned, style }: CodeScannerProps) => (
  <CameraView
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onScanned(data)}
    style={style}
  />
);
