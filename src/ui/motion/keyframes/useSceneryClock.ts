import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useInSight } from '../visible/useInSight';

const { Never } = ReduceMotion;

/** Loops from 0 to 1 while the user can see it, and goes on from the phase at which it stopped. */
export function useSceneryClock(durationMs: number, { paused = false } = {}): SharedValue<number> {
  const clock = useSharedValue(0);
  const isInSight = useInSight();
  const running = isInSight && !paused;

  useEffect(() => {
    if (!running) return undefined;
    const lap = (duration: number) => withTiming(1, { duration, easing: Easing.linear, reduceMotion: Never });
    clock.set(
      withSequence(
        Never,
        lap((1 - clock.get()) * durationMs),
        withTiming(0, { duration: 0, reduceMotion: Never }),
        withRepeat(lap(durationMs), -1, false, undefined, Never),
      ),
    );
    return () => cancelAnimation(clock);
  }, [running, durationMs, clock]);
  return clock;
}
