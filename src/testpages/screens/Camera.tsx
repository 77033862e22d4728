import { useRef, type RefObject } from 'react';
import { CameraPreview, type CameraHandle } from '@/platform/camera';

declare global {
  var camera: RefObject<CameraHandle | null> | undefined;
}

/** Sets the global `camera`, which journeys use, once the camera is ready. */
export default function Camera() {
  const camera = useRef<CameraHandle>(null);
  return (
    <CameraPreview
      ref={camera}
      facing="back"
      onReady={() => {
        globalThis.camera = camera;
      }}
      style={{ height: 300 }}
    />
  );
}
