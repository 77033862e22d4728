import { useAnimatedStyle } from 'react-native-reanimated';
import { useMotionLoop } from '@/ui/motion/clocks/useMotionLoop';
import { EASE_IN_OUT, sampleTrack, track } from '@/ui/motion/keyframes/keyframes';

export const GIFT_WIGGLE_LOOP_MS = 3200;

/** Something inside wants out: three nudges, then a rest. */
const WIGGLE_DEGREES = track(
  [0, 0, EASE_IN_OUT],
  [120, -6, EASE_IN_OUT],
  [300, 5, EASE_IN_OUT],
  [480, -4, EASE_IN_OUT],
  [640, 2, EASE_IN_OUT],
  [780, 0],
);

export function useGiftBoxWiggle(moving: boolean) {
  const clock = useMotionLoop(GIFT_WIGGLE_LOOP_MS, moving);
  return useAnimatedStyle(() => ({
    transform: [{ rotate: `${sampleTrack(WIGGLE_DEGREES, clock.get() * GIFT_WIGGLE_LOOP_MS)}deg` }],
  }));
}
