import { useEffect, useEffectEvent, useState } from 'react';

/** Returns the latest of `times` (in ms) that has passed since the clock started. Never goes back to an earlier one. */
export function useTimelineClock(times: readonly number[], running = true): number {
  const [clock, setClock] = useState(0);
  const start = useEffectEvent(() =>
    times
      .filter((time) => time > 0)
      .map((time) => setTimeout(() => setClock((now) => Math.max(now, time)), time)),
  );
  useEffect(() => {
    if (!running) return undefined;
    const timers = start();
    return () => timers.forEach(clearTimeout);
  }, [running]);
  return clock;
}

/** Returns a function that checks whether the step of a given name has started at this time of the timeline. */
export const timelineStarted =
  <Name extends string>(steps: Readonly<Record<Name, { startMs: number }>>, clock: number) =>
  (name: Name): boolean =>
    clock >= steps[name].startMs;

/** Returns the part at the index, or the first or last one if the index is out of range. */
export const timelinePartAt = <Part>(parts: readonly Part[], index: number): Part | undefined =>
  parts[Math.max(0, Math.min(parts.length - 1, index))];
