import type { Drawings } from '../../machine/entry.ts';
import {
  animal,
  blob,
  colour as c,
  eyesOf,
  group,
  ink,
  line,
  oval,
  path,
  pensOn,
  picture,
  place,
  rod,
  sky,
  solid,
} from '../../model/pieces.ts';

const tangledThoughts = () => {
  const loop = (turn: number, rx: number, ry: number) =>
    place(rod(oval(0, 0, rx, ry), c.lilac, 6), { y: -46, turn });
  return group([
    solid(oval(0, -46, 40), c.plum),
    rod('M30-20C52 0 64-20 72-8C78 4 66 10 60 4', c.lilac, 6),
    ...[12, 74, 134].map((turn) => loop(turn, 46, 33)),
    ...[40, 102, 164].map((turn) => loop(turn, 43, 36)),
    place(rod(oval(0, 0, 38, 13), c.lilac, 6), { y: -71, turn: -14 }),
    place(rod(oval(0, 0, 38, 13), c.lilac, 6), { y: -20, turn: 12 }),
    place(eyesOf({ eyes: 'wide', brows: 'worried' }, pensOn(c.plum)), { y: -48, scale: 0.8 }),
  ]);
};

const whaleSigh = () =>
  group([
    path('M-12-62C-12-84-16-92-30-94C-44-94-46-82-44-72M-8-62C-8-86-4-94 10-94C24-94 26-84 24-76', {
      stroke: ink,
      width: 12,
    }),
    path('M-12-62C-12-84-16-92-30-94C-44-94-46-82-44-72M-8-62C-8-86-4-94 10-94C24-94 26-84 24-76', {
      stroke: c.sky,
      width: 8.6,
    }),
    animal('whale', { mood: { eyes: 'shut', mouth: 'frown' } }),
  ]);

const iWillSitHere = () =>
  group([
    solid(blob([-62, 0], [-40, -8], [10, -9], [62, -6], [78, 1], [50, 9], [-40, 9]), c.lilac, [
      line('M-40 2H-20M30 3H56', c.milk, 1.4),
    ]),
    place(sky.drop(), { x: 50, scale: 0.56 }),
    picture({ away: true, pose: 'sit', head: { x: 5, turn: 7 } }),
  ]);

/** Bad days, without a moral. In lilac, mist, blush and cream. */
export const drawings: Drawings = {
  2004: tangledThoughts,
  2021: whaleSigh,
  2023: iWillSitHere,
};
