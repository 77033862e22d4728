import { Group, Image, Picture, Skia, type SkCanvas, type SkRect } from '@shopify/react-native-skia';
import { type ReactNode, useEffect } from 'react';
import { useAnimatedReaction, useDerivedValue, type SharedValue } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useSceneryClock } from '@/ui/motion/clocks/useSceneryClock';
import type { BackdropProps } from '../night/NightBackdrop.scene';
import { SKY_LAP_S } from './laps';
import type { BakedImage } from './painting.scene';
import { FRAME_PAD, type SkyFrame } from './skyFrame';

/** Seconds, in steps of one picture. It stands at `start` when nothing may move. */
export function useSceneTime(start: number, picturesASecond: number, isStill: boolean): SharedValue<number> {
  const lap = useSceneryClock(SKY_LAP_S * 1000, { paused: isStill });
  return useDerivedValue(() => start + Math.floor(lap.get() * SKY_LAP_S * picturesASecond) / picturesASecond);
}

type LayerProps = {
  camera: BackdropProps['camera'];
  frame: SkyFrame;
  /** How much of the camera's movement it makes. */
  share: number;
  /** What stands on a ground moves sideways only. */
  isGrounded?: boolean;
  children: ReactNode;
};

/** Follows the camera a little, but never so far that its edge would show. */
export function Layer({ camera, frame, share, isGrounded = false, children }: LayerProps) {
  const { translateX, translateY } = camera;
  const { scale } = frame;
  const follow = (points: number) => {
    'worklet';
    return Math.max(-FRAME_PAD / 2, Math.min(FRAME_PAD / 2, (points * share) / scale));
  };
  const transform = useDerivedValue(() => [
    { translateX: follow(translateX.get()) },
    { translateY: isGrounded ? 0 : follow(translateY.get()) },
  ]);
  return <Group transform={transform}>{children}</Group>;
}

export const Baked = ({ art: { image, dst } }: { art: BakedImage }) => (
  <Image image={image} x={dst.x} y={dst.y} width={dst.width} height={dst.height} fit="fill" />
);

type LiveProps<Kit> = {
  kit: Kit;
  time: SharedValue<number>;
  /** All that it may draw on. */
  area: SkRect;
  /** A worklet. Paints are shared: it sets what it changes right before each use. */
  draw: (canvas: SkCanvas, kit: Kit, time: number) => void;
};

/** Shapes that are drawn anew for each picture. */
export function Live<Kit>({ kit, time, area, draw }: LiveProps<Kit>) {
  const picture = useDerivedValue(() => {
    const recorder = Skia.PictureRecorder();
    draw(recorder.beginRecording(area), kit, time.get());
    const drawn = recorder.finishRecordingAsPicture();
    recorder.dispose();
    return drawn;
  });
  // In a browser nothing else frees them.
  useAnimatedReaction(
    () => picture.get(),
    (_, last) => last?.dispose(),
  );
  useEffect(() => () => scheduleOnUI(() => picture.get().dispose()), [picture]);
  return <Picture picture={picture} />;
}
