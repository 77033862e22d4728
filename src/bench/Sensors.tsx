import { useEffect, useRef, type RefObject } from 'react';
import { CameraPreview, type CameraHandle } from '@/platform/camera';
import { useAcceleration, useGravity } from '@/platform/motion';

type Sensors = {
  camera: RefObject<CameraHandle | null>;
  gravity: ReturnType<typeof useGravity>;
  acceleration: ReturnType<typeof useAcceleration>;
};

declare global {
  var sensors: Sensors | undefined;
}

/** The camera and the motion sensors in reach of the journeys, as `sensors` once the camera is ready. */
export default function Sensors() {
  const camera = useRef<CameraHandle>(null);
  const gravity = useGravity();
  const acceleration = useAcceleration();

  useEffect(
    () => () => {
      globalThis.sensors = undefined;
    },
    [],
  );

  return (
    <CameraPreview
      ref={camera}
      facing="back"
      onReady={() => {
        globalThis.sensors = { camera, gravity, acceleration };
      }}
      style={{ height: 300 }}
    />
  );
}
