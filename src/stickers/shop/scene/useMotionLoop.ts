import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

/** Runs from 0 to 1 again and again, and stands at 0 while it doesn't run. */
export function useMotionLoop(durationMs: number, running: boolean): SharedValue<number> {
  const clock = useSharedValue(0);
  useEffect(() => {
    if (!running) return undefined;
    const lap = { duration: durationMs, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    clock.set(withRepeat(withTiming(1, lap), -1, false, undefined, ReduceMotion.Never));
    return () => {
      cancelAnimation(clock);
      clock.set(0);
    };
  }, [running, durationMs, clock]);
  return clock;
}
