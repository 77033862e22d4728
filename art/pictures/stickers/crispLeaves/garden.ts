import {
  alive,
  box,
  cloth,
  colour as c,
  ellipse,
  face,
  group,
  leaf,
  line,
  pattern,
  place,
  rod,
  solid,
} from '../../../model/pieces.ts';
import { mapleMark } from './maple.ts';

export const gardenRake = () => {
  const teeth = [-42, -28, -14, 0, 14, 28, 42].map((turn): [number, number] => {
    const way = ((turn - 90) * Math.PI) / 180;
    return [Math.cos(way) * 88, Math.sin(way) * 88 - 24];
  });
  return group([
    rod('M0-30V50', c.wood, 7),
    rod(teeth.map(([x, y]) => `M0-24L${x.toFixed(1)} ${y.toFixed(1)}`).join(''), c.slate, 4),
    ...(
      [
        [0, c.honey, 150],
        [2, c.rose, -70],
        [4, c.gold, -110],
        [6, c.honey, 30],
      ] as const
    ).map(([i, fill, turn]) => {
      const [x, y] = teeth[i] ?? [0, 0];
      return place(place(leaf(fill), { x: -18, scale: 1.15 }), { x, y: y + 3, turn });
    }),
    alive(
      solid(
        'M-7-24L-50-76C-54-82-50-86-45-88C-18-100 18-100 45-88C50-86 54-82 50-76L7-24C3-19-3-19-7-24Z',
        c.rose,
      ),
      {
        mood: 'happy',
        at: { x: 0, y: -70, scale: 0.84 },
      },
    ),
  ]);
};

export const plaidBlanket = () => {
  const plaid = [
    ...pattern('checks', c.honey),
    line('M-110-64H110M-110-38H110M-110-12H110M-28-100V20M28-100V20', c.milk, 1.2),
  ];
  return group([
    solid(box(-46, -25, 94, 25, 11), c.rose, plaid),
    solid(box(-49, -50, 96, 27, 12), c.rose, plaid),
    solid(box(-47, -82, 95, 34, 14), c.rose, plaid),
    ellipse(0, -64, 37, 13, { fill: c.rose }),
    face('cozy', { x: 0, y: -68, scale: 0.84 }),
  ]);
};

export const knittedSweater = () =>
  group([
    cloth('sweater', { fill: c.honey, trim: c.cream }),
    place(mapleMark(c.rose), { y: -10, scale: 0.6 }),
    face('cozy', { y: -40, scale: 0.5 }),
  ]);
