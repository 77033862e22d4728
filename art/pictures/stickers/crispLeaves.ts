import type { Drawings } from '../../machine/entry.ts';
import {
  animal,
  blob,
  circle,
  colour as c,
  ellipse,
  evenBlob,
  face,
  gleam,
  group,
  joined,
  leaf,
  line,
  oval,
  place,
  rod,
  solid,
  tube,
} from '../../model/pieces.ts';

const proudPumpkin = () =>
  group([
    rod('M8-80C22-104 44-88 34-78C26-72 22-84 32-90', c.leaf, 3),
    joined([
      { outline: oval(-32, -38, 26, 36), fill: c.honey },
      { outline: oval(32, -38, 26, 36), fill: c.honey },
      { outline: oval(0, -39, 32, 39), fill: '#FBB970' },
    ]),
    solid(blob([-7, -72], [-5, -86], [-12, -96], [0, -98], [7, -86], [8, -72]), c.wood),
    leaf(c.leaf, { x: -4, y: -78, turn: 200 }),
    face('proud', { x: 0, y: -38, scale: 1.02 }),
    gleam('M-50-44C-49-52-45-58-40-62'),
  ]);

const apple = () =>
  group([
    line('M0-28C1-34 4-38 8-39', c.wood, 2.4),
    solid(evenBlob([0, -28], [10, -32], [20, -24], [19, -9], [9, 1], [0, -1]), c.rose),
    leaf(c.leaf, { x: 2, y: -31, scale: 0.5, turn: -10 }),
  ]);
const hedgehogHaul = () =>
  group([
    leaf(c.gold, { x: -36, y: -88, turn: -120, scale: 1.05 }),
    leaf(c.rose, { x: 38, y: -86, turn: -48, scale: 1.05 }),
    leaf(c.honey, { x: 54, y: -52, turn: -6, scale: 0.9 }),
    animal('hedgehog', { mood: 'proud', arms: 'down' }),
    place(apple(), { x: 2, y: -94, scale: 1.15, turn: -5 }),
  ]);

const leafPileDive = () => {
  const fills = [c.honey, c.gold, c.rose, c.wood];
  const heap = Array.from({ length: 26 }, (_, i): [number, number] => [
    ((i * 41) % 130) - 65,
    -((i * 17) % 46),
  ]);
  return group([
    joined([
      {
        outline: tube(
          [
            [20, -34],
            [34, -62],
            [28, -84],
            [42, -108],
          ],
          [12, 13, 18, 0],
        ),
        fill: c.cream,
        details: [circle(40, -106, 25, { fill: c.violet })],
      },
    ]),
    ...[-20, 4].map((x, i) =>
      place(
        solid(
          tube(
            [
              [0, 8],
              [0, -20],
              [0, -34],
            ],
            [19, 19, 21],
          ),
          c.cream,
          [
            ellipse(0, -34, 5, 4, { fill: c.blush }),
            ...[-6, 0, 6].map((dx) => circle(dx, dx ? -41 : -43, 2, { fill: c.blush })),
          ],
        ),
        { x, y: -42, turn: i ? 9 : -14 },
      ),
    ),
    solid(
      blob([-78, -2], [-62, -24], [-36, -44], [0, -54], [36, -46], [62, -26], [78, -2], [40, 4], [-40, 4]),
      c.honey,
    ),
    ...heap
      .filter(([x, y]) => Math.abs(x) < 68 + y)
      .map(([x, y], i) => leaf(fills[i % 4], { x, y: y - 2, turn: i * 67, scale: 0.84 })),
    place(leaf(c.gold), { x: -58, y: -66, turn: -30 }),
    place(leaf(c.rose), { x: 52, y: -74, turn: 40 }),
  ]);
};

/** Harvest, wool, and a little spooky. In honey, wood, rose and cream. */
export const drawings: Drawings = {
  924005: proudPumpkin,
  924020: hedgehogHaul,
  924026: leafPileDive,
};
