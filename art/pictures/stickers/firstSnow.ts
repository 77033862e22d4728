import type { Drawings } from '../../machine/entry.ts';
import {
  alive,
  animal,
  around,
  blob,
  box,
  cloth,
  colour as c,
  door,
  envelope,
  evenBlob,
  group,
  house,
  joined,
  pane,
  path,
  place,
  rod,
  solid,
  type Mood,
} from '../../model/pieces.ts';

const mitten = (fill: string, mood: Mood) =>
  group([
    alive(
      joined([
        { outline: blob([-10, -30], [-30, -36], [-46, -52], [-40, -66], [-27, -62], [-12, -50]), fill },
        {
          outline: blob([-22, -20], [-25, -54], [-18, -80], [5, -90], [27, -80], [33, -54], [30, -20]),
          fill,
        },
      ]),
      { mood, at: { x: 5, y: -52, scale: 0.76 } },
    ),
    solid(
      box(-28, -28, 66, 27, 10),
      c.milk,
      [-18, -6, 6, 18, 30].map((x) => path(`M${x}-32V2`, { stroke: c.mist, width: 2 })),
    ),
  ]);

const oddMittens = () =>
  group([
    rod('M-42-10C-64 34-10 28 0 10C10 28 64 34 42-10', c.rose, 3.4),
    place(mitten(c.mint, 'silly'), { x: 40, turn: 12, flip: true }),
    place(mitten(c.violet, 'playful'), { x: -38, y: -4, turn: -10 }),
  ]);

const penguinPost = () =>
  place(
    around(
      animal('penguin', {
        mood: 'happy',
        arms: ['up', 'hug'],
        legs: 'walk',
        worn: [cloth('scarf', { fill: c.rose, pattern: 'bars', trim: c.blush })],
        prop: place(envelope(), { x: 15, y: 17, scale: 0.5, turn: -8 }),
      }),
      'motion',
      1,
      { from: 205, to: 205 },
    ),
    { turn: -5 },
  );

export const fir = () =>
  group([
    solid(box(-8, -14, 16, 15, 4), c.wood),
    solid(evenBlob([0, -50], [20, -42], [37, -19], [33, -10], [0, -8]), c.leaf),
    solid(evenBlob([0, -72], [17, -61], [30, -41], [26, -33], [0, -31]), c.leaf, [
      path('M-40-32C-30-42-24-32-14-36S4-30 14-36S30-32 40-32V-26H-40Z', { fill: c.milk }),
    ]),
    solid(evenBlob([0, -92], [9, -83], [22, -63], [19, -55], [0, -53]), c.leaf, [
      path('M-26-96H26V-76C18-70 12-80 4-75S-12-76-26-70Z', { fill: c.milk }),
    ]),
  ]);

const cabinInSnow = () =>
  group([
    rod(
      'M29-104C27-118 44-118 42-130C40-142 22-148 26-162C30-172 42-168 43-158C45-168 58-170 61-160C64-148 50-138 42-130',
      c.lilac,
      6,
    ),
    place(fir(), { x: -56, y: -2, scale: 0.92 }),
    place(fir(), { x: 62, y: 0, scale: 0.62 }),
    house({
      wall: c.wood,
      roof: c.cocoa,
      snow: true,
      front: [
        path('M-50-40H50M-50-27H50M-50-14H50', { stroke: c.cocoa, width: 1.6, opacity: 0.5 }),
        pane({ fill: c.gold, at: { x: -22, y: -28 }, wide: 17, high: 18 }),
        pane({ fill: c.gold, at: { x: 22, y: -28 }, wide: 17, high: 18 }),
        door({ fill: c.rose, wide: 20, high: 34 }),
      ],
    }),
    solid(
      blob(
        [-88, 0],
        [-74, -11],
        [-50, -8],
        [-28, -10],
        [-8, -1],
        [8, -1],
        [28, -10],
        [52, -7],
        [74, -9],
        [88, 1],
        [62, 12],
        [0, 15],
        [-62, 12],
      ),
      c.milk,
    ),
  ]);

/** Everything cold outside and warm inside. In sky, blue, rose and cream. */
export const drawings: Drawings = {
  1226002: penguinPost,
  1226004: oddMittens,
  1226033: cabinInSnow,
};
