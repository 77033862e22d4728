import type { Drawings } from '../../machine/entry.ts';
import {
  alive,
  animal,
  circle,
  colour as c,
  group,
  ink,
  line,
  path,
  picture,
  place,
  sky,
  solid,
  oval,
  blob,
} from '../../model/pieces.ts';

const tangledThoughts = () => {
  const thread =
    'M-34-20C-54-60-10-92 24-76C56-60 48-14 12-8C-30-2-50-44-24-70C4-94 50-70 42-34C34-2-22 4-38-28C-50-58 0-88 32-60C56-34 20 0-12-10C-46-22-34-78 6-82C46-84 56-24 26-12';
  return group([
    path(thread, { stroke: ink, width: 12 }),
    solid(oval(0, -45, 40, 36), c.lilac),
    path(thread, { stroke: ink, width: 9.4 }),
    path(thread, { stroke: c.lilac, width: 6 }),
    path('M26-12C40-4 54-14 60-6C66 2 54 10 46 4', { stroke: ink, width: 9.4 }),
    path('M26-12C40-4 54-14 60-6C66 2 54 10 46 4', { stroke: c.lilac, width: 6 }),
    path(blob([-30, -44], [-16, -58], [0, -54], [16, -58], [30, -44], [18, -30], [0, -34], [-18, -30]), {
      fill: c.plum,
      stroke: ink,
    }),
    alive(circle(0, -44, 1, { fill: c.plum }), {
      mood: { eyes: 'wide', brows: undefined, mouth: 'pout', cheeks: false },
      at: { x: 0, y: -46, scale: 0.72 },
    }),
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
