import { useEffect } from 'react';
import { Easing, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { to } from '@/ui/motion/steps';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

/** Runs once from 0 to its end, for the tracks; at once for who wants less motion. */
export function useMailClock(ms: number): SharedValue<number> {
  const reduceMotion = usePrefersReducedMotion();
  const clock = useSharedValue(reduceMotion ? ms : 0);
  useEffect(() => clock.set(reduceMotion ? ms : to(ms, ms, Easing.linear)), [clock, ms, reduceMotion]);
  return clock;
}
