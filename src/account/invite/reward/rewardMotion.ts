'worklet';
import { clamp } from '@/app/runtime/clamp';

/** When the parts of the card come, in milliseconds since it opened. */
export const REVEAL_TIMING = {
  cardMs: 250,
  amountDelayMs: 250,
  amountMs: 250,
  flightDelayMs: 600,
  flightMs: 500,
  flightStaggerMs: 80,
  countMs: 600,
  readyMs: 1300,
  buttonMs: 250,
  characterReadyMs: 450,
};
/** All has come by then. */
export const REVEAL_END_MS = 1600;

const ARC = 70;
const PULSES = 3;
const PULSE_MS = 80;

const shareOf = (at: number, start: number, length: number) => clamp((at - start) / length, 0, 1);

/** Goes a little too far, and comes back. */
const backOut = (way: number, overshoot: number) =>
  1 + (overshoot + 1) * (way - 1) ** 3 + overshoot * (way - 1) ** 2;

export const cardAt = (at: number) => backOut(shareOf(at, 0, REVEAL_TIMING.cardMs), 1.4);

export const amountAt = (at: number) =>
  backOut(shareOf(at, REVEAL_TIMING.amountDelayMs, REVEAL_TIMING.amountMs), 1.6);

export const buttonAt = (at: number, readyMs: number) => shareOf(at, readyMs, REVEAL_TIMING.buttonMs);

/** The balance beats while the coins land. */
export function chipScaleAt(at: number): number {
  const beat = (at - REVEAL_TIMING.flightDelayMs - REVEAL_TIMING.flightMs) / PULSE_MS;
  if (beat <= 0 || beat >= PULSES) return 1;
  return 1 + 0.08 * (1 - Math.abs(2 * (beat % 1) - 1));
}

type Point = { x: number; y: number };

/** Where a coin is on its bent way; it is seen only on it. */
export function coinAt(at: number, coin: number, from: Point, to: Point) {
  const start = REVEAL_TIMING.flightDelayMs + coin * REVEAL_TIMING.flightStaggerMs;
  const way = shareOf(at, start, REVEAL_TIMING.flightMs) ** 2;
  return {
    x: from.x + (to.x - from.x) * way,
    y: from.y + (to.y - from.y) * way - ARC * Math.sin(Math.PI * way),
    scale: 1 - 0.3 * way,
    isSeen: way > 0 && way < 1,
  };
}

/** The balance counts up in ten steps. */
export function balanceAt(at: number, balance: number, coins: number): number {
  const steps = Math.floor(shareOf(at, REVEAL_TIMING.flightDelayMs, REVEAL_TIMING.countMs) * 10);
  return Math.round(balance - coins + (coins * steps) / 10);
}
