import type { Arm } from './poses.ts';
import type { Point } from './shapes.ts';

/** From -1 to 1 and back, so many times a round; `late` is a part of a swing. */
export const swing = (time: number, times = 1, late = 0) => Math.sin((time * times - late) * 2 * Math.PI);
/** From 0 up to 1 and down again like a ball, so many times a round. */
export const bounce = (time: number, times = 1) => Math.abs(Math.sin(time * times * Math.PI));
/** Whether a round is between two of its moments. */
export const during = (time: number, from: number, to: number) => time >= from && time < to;

const mix = (a: Point, b: Point, part: number): Point => [
  a[0] + (b[0] - a[0]) * part,
  a[1] + (b[1] - a[1]) * part,
];
export const between = (a: Arm, b: Arm, part: number): Arm => [
  mix(a[0], b[0], part),
  mix(a[1], b[1], part),
  mix(a[2], b[2], part),
];
/** The tail sways from its root: the tip goes furthest. */
export const sway = (tail: Point[], reach: number): Point[] =>
  tail.map(([x, y], i) => [x + (reach * i * i) / 16, y + (Math.abs(reach) * i * i) / 80]);
