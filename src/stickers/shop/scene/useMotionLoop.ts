import { useEffect } from 'react';
import { cancelAnimation, Easing, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { to, forever } from '@/ui/motion/steps';

/** Runs from 0 to 1 again and again, and stands at 0 while it doesn't run. */
export function useMotionLoop(durationMs: number, running: boolean): SharedValue<number> {
  const clock = useSharedValue(0);
  useEffect(() => {
    if (!running) return undefined;
    clock.set(forever(to(1, durationMs, Easing.linear)));
    return () => {
      cancelAnimation(clock);
      clock.set(0);
    };
  }, [running, durationMs, clock]);
  return clock;
}
