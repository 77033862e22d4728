import type { Drawings } from '../../machine/entry.ts';
import {
  alive,
  animal,
  blob,
  box,
  colour as c,
  group,
  line,
  path,
  picture,
  place,
  rod,
  sign,
  sky,
  solid,
} from '../../model/pieces.ts';

const braveUmbrella = () =>
  group([
    rod('M0-50V-8C0 5-18 5-18-7', c.wood, 4),
    rod('M0-92V-99', c.violet, 3),
    alive(
      solid(
        blob(
          [0, -94],
          [27, -88],
          [48, -66],
          [52, -42],
          [42, -46],
          [25, -45],
          [13, -38],
          [0, -44],
          [-13, -38],
          [-25, -45],
          [-42, -46],
          [-52, -42],
          [-48, -66],
          [-27, -88],
        ),
        c.violet,
        [path('M-16-104C-28-72-16-50-13-32H13C16-50 28-72 16-104Z', { fill: c.lilac })],
      ),
      { mood: { eyes: 'glare', mouth: 'smile' }, at: { x: 0, y: -65, scale: 0.82 } },
    ),
    place(sign('drops'), { x: -44, y: -88, turn: -38 }),
    place(sign('drops'), { x: 18, y: -103, turn: 24, scale: 0.9 }),
    place(sign('drops'), { x: 49, y: -82, turn: 48 }),
  ]);

const boot = () =>
  group([
    solid(blob([-10, -25], [9, -25], [10, -13], [20, -9], [22, 0], [14, 4], [-9, 4], [-12, -8]), c.rose, [
      path('M-20-1H30V10H-20Z', { fill: c.blush }),
    ]),
  ]);
const puddleChampion = () =>
  group([
    solid(
      'M-58 6C-68-8-66-26-60-34C-54-26-50-24-46-16C-46-34-42-50-34-58C-30-44-28-34-22-24H22C28-34 30-44 34-58C42-50 46-34 46-16C50-24 54-26 60-34C66-26 68-8 58 6Z',
      c.blue,
      [path('M-70 0C-40-14-20-14 0-10C20-14 40-14 70 0V20H-70Z', { fill: c.sky })],
    ),
    place(animal('duck', { mood: 'excited', arms: 'up' }), { y: -20 }),
    place(boot(), { x: 14, y: -8, turn: 6 }),
    place(boot(), { x: -14, y: -8, turn: -6, flip: true }),
    solid(
      blob(
        [-66, 6],
        [-50, -3],
        [-36, 2],
        [-20, -3],
        [0, 2],
        [20, -3],
        [36, 2],
        [50, -3],
        [66, 6],
        [40, 14],
        [0, 16],
        [-40, 14],
      ),
      c.sky,
      [line('M-26 9H-6M6 11H20', c.milk, 1.4)],
    ),
  ]);

const cloudBed = () =>
  group([
    place(sky.cloud(c.mist), { y: -6, scale: 1.5, squash: 0.12 }),
    place(picture({ pose: 'sleep' }), { x: 4, y: -42, scale: 0.92 }),
    solid(
      blob(
        [-8, -66],
        [14, -76],
        [42, -74],
        [56, -58],
        [60, -34],
        [58, -6],
        [44, -10],
        [30, -4],
        [16, -11],
        [2, -6],
        [-8, -14],
        [-10, -40],
      ),
      c.blue,
      [-2, 14, 30, 46].flatMap((x, i) => [
        place(path('M0-5C3-1 3 4 0 4C-3 4-3-1 0-5Z', { fill: c.milk }), { x, y: -54 + (i % 2) * 8 }),
        place(path('M0-5C3-1 3 4 0 4C-3 4-3-1 0-5Z', { fill: c.milk }), { x: x + 5, y: -28 + (i % 2) * 8 }),
      ]),
    ),
    ...[8, 24, 40, 54].map((x, i) => place(sign('drops'), { x: x - 1, y: 2 + (i % 2) * 5, scale: 0.8 })),
    place(solid(box(-1, -1, 2, 2, 1), c.blue), { x: 30, y: -40, scale: 0.01 }),
  ]);

/** The first thing a diary asks: what was it like outside? In blue, gold, mist and cream. */
export const drawings: Drawings = {
  270: braveUmbrella,
  283: puddleChampion,
  288: cloudBed,
};
