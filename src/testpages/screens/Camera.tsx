import { useRef, type RefObject } from 'react';
import { CameraPreview, type CameraHandle } from '@/platform/camera';

declare global {
  var camera: RefObject<CameraHandle | null> | undefined;
}

/** Gives journeys access to the camera, as `camera` once it is ready. */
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
