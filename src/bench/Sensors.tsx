import { useEffect, useRef, type RefObject } from 'react';
import { CameraPreview, type CameraHandle } from '@/platform/camera';
import { motionSensors, type MotionSample } from '@/platform/motionSensors';

type Sensors = { camera: RefObject<CameraHandle | null>; motion?: MotionSample };

declare global {
  var sensors: Sensors | undefined;
}

/** The camera and what the phone feels in reach of the journeys, as `sensors` once the camera is ready. */
export default function Sensors() {
  const camera = useRef<CameraHandle>(null);

  useEffect(() => {
    const stop = motionSensors.subscribe((motion) => {
      if (globalThis.sensors) globalThis.sensors.motion = motion;
    });
    return () => {
      stop();
      globalThis.sensors = undefined;
    };
  }, []);

  return (
    <CameraPreview
      ref={camera}
      facing="back"
      onReady={() => {
        globalThis.sensors = { camera };
      }}
      style={{ height: 300 }}
    />
  );
}
