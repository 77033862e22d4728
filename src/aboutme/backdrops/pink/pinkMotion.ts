'worklet';

import { seaFreq, seaSpeed } from '../kit/laps';
import { FRAME_WIDTH, type SkyFrame } from '../kit/skyFrame';
import type { PinkRiser, PinkSparkle } from './pinkArt';

/** Almost all sparkles shine: a good moment to stand still at. */
export const PINK_T0 = 133;

/** How fast things sway, in radians a second. */
export const PINK_F = {
  swirlTurn: seaFreq(0.05),
  swirlX: seaFreq(0.08),
  swirlY: seaFreq(0.11),
  aura: seaFreq(0.5),
  glitterTwinkle: seaFreq(1.7),
  glitterSway: seaFreq(0.4),
};

const BELOW = 20;

export const riserSpeed = ({ speed }: PinkRiser, height: number): number =>
  seaSpeed(speed, height + 2 * BELOW);

/** Glitter that rises from below the frame, and is gone before it leaves at the top. */
export function pinkRiserAt({ x, start, phase }: PinkRiser, speed: number, time: number, height: number) {
  const cycle = height + 2 * BELOW;
  const risen = (time * speed + start) % cycle;
  const fade = Math.max(0, Math.min(1, risen / 80, (cycle - risen) / 120));
  return {
    x: x + Math.sin(time * PINK_F.glitterSway + phase) * 6,
    y: height + BELOW - risen,
    alpha: fade * (0.35 + 0.55 * (0.5 + 0.5 * Math.sin(time * PINK_F.glitterTwinkle + phase))),
  };
}

/** Most of the time a sparkle glows a little; then it flashes. From 0 to 1. */
export const pinkTwinkle = ({ phase, rate }: PinkSparkle, time: number): number =>
  (0.5 + 0.5 * Math.sin(time * rate + phase)) ** 2;

/** Stars fall on two tracks. Each run of a track flies another way, and all runs together take a lap. */
export const PINK_SHOTS = [
  { offset: 9, period: 24, runs: 10, seed: 100_000 },
  { offset: 30, period: 40, runs: 6, seed: 70_000 },
];
const FLIGHT_S = 1.3;
const MODULUS = 2147483647;

/** How far a flight has come, from 0 to 1; above 1 nothing flies. */
const flown = ({ offset, period }: (typeof PINK_SHOTS)[number], time: number): number =>
  ((time + offset) % period) / FLIGHT_S;

export const pinkShotsFlying = (time: number): boolean => PINK_SHOTS.some((track) => flown(track, time) <= 1);

export function pinkShot(track: (typeof PINK_SHOTS)[number], time: number, { width, height }: SkyFrame) {
  const share = flown(track, time);
  if (share > 1) return null;
  const run = Math.floor((time + track.offset) / track.period) % track.runs;
  const draws: number[] = [];
  let state = (run * 7 + track.seed + 1) % MODULUS;
  for (let at = 0; at < 4; at += 1) {
    state = (state * 16807) % MODULUS;
    draws.push(state / MODULUS);
  }
  const [across = 0, down = 0, longer = 0, steeper = 0] = draws;
  const length = 120 + 80 * longer;
  // Down and to the left.
  const angle = 2.45 + 0.25 * steeper;
  const alpha = Math.sin(share * Math.PI);
  return {
    x: ((120 + 300 * across) * width) / FRAME_WIDTH + Math.cos(angle) * 2 * length * share,
    y: 30 + 0.45 * height * down + Math.sin(angle) * 2 * length * share,
    angle,
    tail: length * alpha,
    alpha,
  };
}
