import { CameraView } from 'expo-camera';
import type { CodeScannerProps } from './types';

/** Only a picture: to read codes, a browser would have to fetch a program from elsewhere. */
export const CodeScanner = ({ style }: CodeScannerProps) => <CameraView style={style} />;
