import { box, disk, type Scene } from '../scenery.ts';

/** The lamp stands behind the bench, and its light falls on the right half. */
const bench: Scene = {
  ground: '#5B5F9E',
  shadow: '#33376E',
  paint(fill) {
    fill((_, y) => y > 15, '#6A6FAF');
    for (const [x, y, r] of [
      [4, 26, 15],
      [27, 30, 11],
      [50, 27, 13],
      [75, 31, 10],
      [121, 24, 14],
    ] as const) {
      fill(disk(x, y, r, r * 0.95), '#4E5290');
      fill(box(x - r, y, 2 * r, 57 - y), '#4E5290');
    }
    fill(disk(17, 6, 4), '#F4F0FF');
    fill(disk(19, 5, 3.6), '#5B5F9E');
    for (const [x, y] of [
      [36, 4],
      [48, 10],
      [64, 5],
      [79, 9],
      [5, 12],
      [108, 4],
    ] as const)
      fill(box(x, y, 1, 1), '#F4F0FF');
    fill((x, y) => y > 8 && y < 57 && Math.abs(x - 91) < 5 + (y - 8) * 0.62, '#8E8CBB');
    fill((x, y) => y > 8 && y < 57 && Math.abs(x - 91) < 2 + (y - 8) * 0.4, '#A9A2C2');
    fill(box(90, 6, 2, 51), '#3F4279');
    fill(box(87, 2, 8, 2), '#3F4279');
    fill(box(89, 1, 4, 1), '#3F4279');
    fill(box(88, 4, 6, 5), '#FFE9A8');
    fill(box(0, 57, 123, 7), '#4F7F82');
    fill(disk(91, 58, 33, 2.6), '#83AF9C');
    fill((x, y) => y === 57 && (x * 7) % 5 < 2 && (x < 58 || x > 121), '#629593');
    for (const x of [37, 83]) {
      fill(box(x, 36, 4, 21), '#8F6656');
      fill(box(x - 2, 55, 8, 2), '#8F6656');
    }
    fill(box(3, 31, 117, 3), '#D29C74');
    fill(box(3, 34, 117, 3), '#B98463');
    fill(box(3, 37, 117, 1), '#8F6656');
    for (const x of [39, 85]) fill(box(x, 32, 1, 1), '#8F6656');
  },
};

export const scenes: Record<number, Scene> = { 1: bench };
