import { useEffect } from 'react';
import { Easing, ReduceMotion, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

/** Runs once from 0 to its end, for the tracks; at once for who wants less motion. */
export function useMailClock(ms: number): SharedValue<number> {
  const reduceMotion = usePrefersReducedMotion();
  const clock = useSharedValue(reduceMotion ? ms : 0);
  useEffect(
    () =>
      clock.set(
        reduceMotion
          ? ms
          : withTiming(ms, { duration: ms, easing: Easing.linear, reduceMotion: ReduceMotion.Never }),
      ),
    [clock, ms, reduceMotion],
  );
  return clock;
}
