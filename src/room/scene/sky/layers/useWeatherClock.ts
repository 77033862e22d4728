import type { SharedValue } from 'react-native-reanimated';
import { useSceneryClock } from '@/ui/motion/clocks/useSceneryClock';
import { useSlowClock } from '@/ui/motion/clocks/useSlowClock';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

/** Runs from 0 to 1, and stands still for whoever wants no motion. */
export const useWeatherClock = (periodMs: number): SharedValue<number> =>
  useSceneryClock(periodMs, { paused: usePrefersReducedMotion() });

/** The same for what moves slowly. */
export const useSlowWeatherClock = (periodMs: number): SharedValue<number> =>
  useSlowClock(periodMs, { paused: usePrefersReducedMotion() });
