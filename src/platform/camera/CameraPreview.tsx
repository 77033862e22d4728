import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import type { CameraPreviewProps } from './types';

export function CameraPreview({ facing, onReady, onError, style, ref }: CameraPreviewProps) {
  const view = useRef<CameraView>(null);

  useImperativeHandle(ref, () => {
    const camera = () => {
      if (!view.current) throw new Error('The camera is gone');
      return view.current;
    };
    return {
      async takePicture(quality) {
        const { uri, width, height } = await camera().takePictureAsync({ quality });
        return { uri, width, height };
      },
      pause: async () => camera().pausePreview(),
      resume: async () => camera().resumePreview(),
    };
  });

  return (
    <CameraView
      ref={view}
      facing={facing}
      ratio="4:3"
      // Mirrors photos from the front camera like its preview.
      mirror
      animateShutter={false}
      onCameraReady={onReady}
      onMountError={onError}
      style={style}
    />
  );
}
