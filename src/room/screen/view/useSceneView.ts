import { useEffect, useState, type RefObject } from 'react';
import { Gesture, type GestureType } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { CareMode } from '@/care/mode/useCareMode';
import { careSceneTransform } from '@/care/stage/careSceneTransform';
import type { RoomIdleCount } from '@/room/cat/timing/useIdleCount';
import { to } from '@/ui/motion/steps';
import { SHEET_MOVE } from '@/room/storage/sheet/sheetMove';
import { focalTransform, pulledTo, type FocalZoom } from './sceneTransform';

/** Told where the finger is on the screen. */
type RoomCamera = { start: (x: number, y: number) => void; panTo: (x: number, y: number) => void };

type Options = {
  scene: { width: number; height: number };
  /** How far the scene can be pulled up, in points. */
  pullRange: number;
  care: CareMode;
  idleCount: Pick<RoomIdleCount, 'pressIn' | 'pressOut'>;
  /** Who is under a finger: meanwhile nothing else moves. */
  dragId: SharedValue<string>;
  /** So far it is moved up, above what lies at the screen's foot. */
  lift: number;
  camera?: RoomCamera;
};

const SETTLE_MS = 100;

/** How the scene lies on the screen, and the finger that moves it. */
export function useSceneView({ scene, pullRange, care, idleCount, dragId, lift, camera }: Options) {
  const pull = useSharedValue(0);
  const pullStart = useSharedValue(0);
  // TODO: the telescope looks up from here.
  const zoom = useSharedValue(0);
  const focus = useSharedValue<FocalZoom>({ x: 0, y: 0, scale: 1 });
  const { pressIn, pressOut } = idleCount;

  const [panRef] = useState<RefObject<GestureType | undefined>>(() => ({ current: undefined }));
  const pan = Gesture.Pan()
    .withRef(panRef)
    .enabled(!care.shown)
    .onBegin(({ absoluteX, absoluteY }) => {
      pullStart.set(pull.get());
      camera?.start(absoluteX, absoluteY);
      scheduleOnRN(pressIn, 'pan');
    })
    .onUpdate(({ absoluteX, absoluteY, translationY }) => {
      if (dragId.get() !== '') return;
      camera?.panTo(absoluteX, absoluteY);
      if (pullRange > 0) pull.set(pulledTo(pullStart.get(), translationY, pullRange));
    })
    .onFinalize(() => {
      scheduleOnRN(pressOut, 'pan');
    });

  // Care reckons with a scene at rest.
  const isLifted = lift < 0;
  useEffect(() => {
    if (care.shown || isLifted) pull.set(to(0, SETTLE_MS));
  }, [care.shown, isLifted, pull]);
  const raised = useSharedValue(0);
  useEffect(() => raised.set(withTiming(lift, SHEET_MOVE)), [lift, raised]);
  const careZoom = care.view?.zoom ?? null;
  const { progress, fade } = care;
  const view = useAnimatedStyle(() => {
    // A turned phone may have less to pull.
    const up = Math.max(pull.get(), -Math.max(pullRange, 0)) + raised.get();
    if (careZoom)
      return {
        opacity: fade.get(),
        transform: [{ translateY: up }, ...careSceneTransform(careZoom, progress.get(), scene)],
      };
    return {
      opacity: 1 - zoom.get(),
      transform: focalTransform(up, zoom.get(), focus.get(), scene),
    };
  });
  return { pan, panRef, view };
}
