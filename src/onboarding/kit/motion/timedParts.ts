import { timelineStarted } from '@/ui/motion/clocks/useTimelineClock';

/** Returns a function that gives each named part the props for its entrance, based on the current time. */
export const timedParts =
  <Name extends string, Step extends { startMs: number }>(
    timeline: Readonly<Record<Name, Step>>,
    clock: number,
    reduceMotion: boolean,
  ) =>
  (name: Name) => ({ step: timeline[name], started: timelineStarted(timeline, clock)(name), reduceMotion });
