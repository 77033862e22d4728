import type { IdleLoop } from '@/gifts/catalogue/types';

/** How long eyes stay shut. */
const BLINK_MS = 140;
/** The times of its blinks are drawn for so long; then they come again. */
export const IDLE_LOOP_WINDOW_MS = 600_000;

type Blinks = readonly number[];

/** Where in its loop a friend is: how far into the swing or the rest behind it. */
function phaseOf({ ab, cycles, rest }: IdleLoop, t: number) {
  const swing = ab * 2 * cycles;
  const phase = t % (swing + rest);
  return phase < swing ? { swing: phase } : { rest: phase - swing };
}

/** The picture at a time: two that take turns, a rest with a small gesture, and now and then a blink. */
export function idleLoopFrame(loop: IdleLoop, t: number, blinks: Blinks): string {
  const { ab, cue, frames } = loop;
  const { swing = 0, rest } = phaseOf(loop, t);
  if (rest !== undefined && rest >= cue.at && rest < cue.at + cue.dur) return frames.cue;
  const isOut = rest === undefined && Math.floor(swing / ab) % 2 === 1;
  const isBlinking = blinks.some((start) => t >= start && t < start + BLINK_MS);
  if (isBlinking) return isOut ? frames.blinkB : frames.blinkA;
  return isOut ? frames.b : frames.a;
}

/** How long that picture stays at least. */
export function msToNextIdleFrame(loop: IdleLoop, t: number, blinks: Blinks): number {
  const { ab, cue } = loop;
  const { swing = 0, rest } = phaseOf(loop, t);
  const next =
    rest === undefined
      ? ab - (swing % ab)
      : ([cue.at, cue.at + cue.dur].find((edge) => edge > rest) ?? loop.rest) - rest;
  const edges = blinks.flatMap((start) => [start - t, start + BLINK_MS - t]);
  return Math.min(next, ...edges.filter((ms) => ms > 0));
}

/** When its eyes shut, up to `horizon`. */
export function blinkTimes(
  { blinkEvery: [least, most] }: IdleLoop,
  horizon: number,
  random = Math.random,
): number[] {
  const starts: number[] = [];
  const gap = () => least + random() * (most - least);
  for (let at = gap(); at <= horizon; at += gap()) starts.push(at);
  return starts;
}
