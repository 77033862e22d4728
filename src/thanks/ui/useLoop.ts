import { useEffect } from 'react';
import { cancelAnimation, Easing, type SharedValue, useSharedValue } from 'react-native-reanimated';
import { after, forever, to } from '@/ui/motion/steps';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useInSight } from '@/ui/motion/visible/useInSight';

/** Milliseconds of a round that begins again and again, for the first time after a delay. It rests while nobody looks. */
export function useLoop(roundMs: number, delayMs = 0): SharedValue<number> {
  const clock = useSharedValue(0);
  const isInSight = useInSight();
  const isStill = usePrefersReducedMotion();
  const isRunning = isInSight && !isStill;
  useEffect(() => {
    if (!isRunning) return undefined;
    clock.set(0);
    clock.set(after(delayMs, forever(to(roundMs, roundMs, Easing.linear))));
    return () => cancelAnimation(clock);
  }, [clock, roundMs, delayMs, isRunning]);
  return clock;
}
