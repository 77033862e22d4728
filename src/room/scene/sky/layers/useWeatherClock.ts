import { useDerivedValue, type SharedValue } from 'react-native-reanimated';
import { useSceneryClock } from '@/ui/motion/keyframes/useSceneryClock';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

/** How often something moves that is too slow to show its steps. */
const TICK_MS = 100;

/** Runs from 0 to 1, and stands still for whoever wants no motion. */
export const useWeatherClock = (periodMs: number): SharedValue<number> =>
  useSceneryClock(periodMs, { paused: usePrefersReducedMotion() });

/** The same for what moves slowly: most frames then have nothing to draw. */
export function useSlowWeatherClock(periodMs: number): SharedValue<number> {
  const clock = useWeatherClock(periodMs);
  const ticks = Math.ceil(periodMs / TICK_MS);
  return useDerivedValue(() => Math.floor(clock.get() * ticks) / ticks);
}
