import {
  blob,
  box,
  cloth,
  colour as c,
  curve,
  face,
  group,
  leaf,
  line,
  path,
  pattern,
  place,
  type Point,
  rod,
  solid,
} from '../../../model/pieces.ts';
import { mapleMark } from './maple.ts';

export const gardenRake = () => {
  const teeth = [-45, -30, -15, 0, 15, 30, 45].map(
    (turn): [along: (distance: number) => Point, turn: number] => {
      const angle = ((turn - 90) * Math.PI) / 180;
      return [(distance) => [Math.cos(angle) * distance, Math.sin(angle) * distance - 20], turn];
    },
  );
  const speared = (tooth: number, fill: string, lean: number) => {
    const [along, turn] = teeth[tooth] ?? teeth[0];
    const [x, y] = along(94);
    return place(place(leaf(fill), { x: -22, scale: 1.3 }), { x, y, turn: turn + lean });
  };
  return group([
    rod('M0-20V40', c.wood, 8),
    speared(0, c.honey, 160),
    speared(2, c.rose, 30),
    speared(4, c.gold, -200),
    speared(6, c.honey, 20),
    rod(teeth.map(([along]) => `M${along(20).join(' ')}L${along(104).join(' ')}`).join(''), c.gold, 5),
    rod(curve(...teeth.map(([along]) => along(82))), c.gold, 5),
    solid(
      blob(
        [-9, -16],
        [-36, -50],
        [-44, -66],
        [-24, -78],
        [0, -81],
        [24, -78],
        [44, -66],
        [36, -50],
        [9, -16],
      ),
      c.honey,
    ),
    face('happy', { y: -60, scale: 0.84 }),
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
    solid(box(-47, -82, 95, 34, 14), c.rose, [
      ...plaid,
      path('M-36-90H36V-40H-36Z', { fill: c.rose }),
      path('M-36-90V-40M36-90V-40', { stroke: c.milk, inkScale: 1.2 }),
    ]),
    face('cozy', { x: 0, y: -68, scale: 0.84 }),
  ]);
};

export const knittedSweater = () =>
  group([
    cloth('sweater', { fill: c.honey, trim: c.cream }),
    place(mapleMark(c.rose), { y: -10, scale: 0.6 }),
    face('cozy', { y: -40, scale: 0.5 }),
  ]);
