import { useState } from 'react';
import { useTimelineClock } from '@/ui/motion/clocks/useTimelineClock';

/** Returns the time on a timeline, and a function that jumps to its end, for users who don't want to wait. */
export function useSkippableClock(times: readonly number[]) {
  const clock = useTimelineClock(times);
  const [isSkipped, setSkipped] = useState(false);
  return { clock: isSkipped ? Infinity : clock, skipAnimation: () => setSkipped(true) };
}
