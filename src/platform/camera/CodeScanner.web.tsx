import { CameraPreview } from './CameraPreview';
import type { CodeScannerProps } from './types';

/** Shows only the preview, since the screen that reads codes is hidden in browsers. */
export const CodeScanner = ({ style }: CodeScannerProps) => <CameraPreview facing="back" style={style} />;
