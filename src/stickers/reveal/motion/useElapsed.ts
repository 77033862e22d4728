import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

/** Milliseconds since it first showed. It rests at the end; `still`, it has been there from the start. */
export function useElapsed(endMs: number, still = false): SharedValue<number> {
  const clock = useSharedValue(still ? endMs : 0);
  useEffect(() => {
    if (still) return undefined;
    const run = { duration: endMs, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    clock.set(withTiming(endMs, run));
    return () => cancelAnimation(clock);
  }, [clock, endMs, still]);
  return clock;
}
