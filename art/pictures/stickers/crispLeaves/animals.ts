import {
  animal,
  blob,
  box,
  cheeksOf,
  colour as c,
  evenBlob,
  type Expression,
  eyesOf,
  face,
  group,
  joined,
  leaf,
  line,
  path,
  pattern,
  place,
  rod,
  sign,
  solid,
  tube,
} from '../../../model/pieces.ts';
import { beast } from '../../../model/beast.ts';
import { beasts } from '../../../model/beasts.ts';
import { maple } from './maple.ts';

const smallApple = () =>
  group([
    line('M0-28C1-34 4-38 8-39', c.wood, 2.4),
    solid(evenBlob([0, -28], [10, -32], [20, -24], [19, -9], [9, 1], [0, -1]), c.rose),
    leaf(c.leaf, { x: 2, y: -31, scale: 0.5, turn: -10 }),
  ]);
export const hedgehogHaul = () =>
  group([
    leaf(c.gold, { x: -36, y: -88, turn: -120, scale: 1.05 }),
    leaf(c.rose, { x: 38, y: -86, turn: -48, scale: 1.05 }),
    leaf(c.honey, { x: 54, y: -52, turn: -6, scale: 0.9 }),
    animal('hedgehog', { mood: 'proud', arms: 'down' }),
    place(smallApple(), { x: 2, y: -94, scale: 1.15, turn: -5 }),
  ]);

const nut = () =>
  group([
    solid(evenBlob([0, -8], [11, -6], [12, 3], [6, 13], [0, 17]), c.honey),
    solid(evenBlob([0, -18], [10, -16], [15, -7], [12, -3], [0, -3]), c.cocoa),
    rod('M0-18V-22', c.cocoa, 2),
  ]);
/** No room left for the last one. */
export const busySquirrel = () =>
  group([
    beast(
      {
        ...beasts.squirrel,
        outline: [
          [0, -90],
          [19, -88],
          [32, -77],
          [38, -64],
          [52, -56],
          [54, -44],
          [42, -36],
          [35, -20],
          [26, -4],
          [0, 0],
        ],
      },
      {
        mood: { eyes: 'wide', mouth: 'pout', cheeks: c.rose },
        arms: 'hug',
        prop: place(nut(), { y: -4, scale: 1.2 }),
      },
    ),
    place(nut(), { x: -50, y: -14, turn: -24 }),
  ]);

const goose = (mood: Expression, scarf?: string) =>
  group([
    solid(blob([10, -14], [16, -46], [40, -74], [62, -76], [56, -50], [44, -22], [30, -6]), c.slate),
    joined([
      {
        outline: tube(
          [
            [-62, -22],
            [-40, -19],
            [-10, -10],
            [14, -4],
          ],
          [15, 14, 22, 30],
        ),
        fill: c.milk,
      },
      {
        outline: blob([-16, -20], [10, -26], [38, -18], [66, -16], [56, -4], [30, 10], [0, 10], [-18, 2]),
        fill: c.mist,
      },
      {
        outline: blob(
          [-66, -42],
          [-50, -39],
          [-44, -25],
          [-50, -12],
          [-66, -8],
          [-82, -13],
          [-87, -26],
          [-80, -39],
        ),
        fill: c.milk,
      },
    ]),
    ...(scarf
      ? [
          solid(blob([-46, -34], [-36, -32], [-34, -10], [-44, -8], [-48, -20]), scarf),
          solid(blob([-38, -18], [-22, -24], [-10, -34], [-4, -26], [-16, -14], [-36, -11]), scarf),
        ]
      : []),
    solid(
      blob([2, -12], [-4, -40], [10, -72], [30, -90], [38, -66], [36, -32], [26, -8], [12, -4]),
      c.slate,
      [line('M12-60L30-54M8-44L32-38', c.mist, 1.3)],
    ),
    place([cheeksOf(mood), eyesOf(mood)], { x: -66, y: -27, scale: 0.5 }),
    place(solid(blob([0, -5], [6, 0], [0, 8], [-6, 0]), c.honey, [], 0.8), { x: -66, y: -21 }),
  ]);
export const wildGeese = () =>
  group([
    place(goose({ eyes: 'shut' }), { x: 66, y: -64, scale: 0.84 }),
    place(goose({ eyes: 'open' }), { x: 14, y: -26, scale: 0.92 }),
    place(goose({ eyes: 'happy' }, c.rose), { x: -42, y: 16 }),
  ]);

const straw = (x: number, y: number, turn: number) =>
  place(
    joined(
      [-16, 0, 16].map((lean) => ({
        outline: tube(
          [
            [0, 0],
            [lean * 0.5, -10],
            [lean, -19],
          ],
          [7, 7, 4],
        ),
        fill: c.gold,
      })),
      0.8,
    ),
    { x, y, turn },
  );
export const scarecrowFriends = () =>
  group([
    rod('M0-20V26', c.wood, 8),
    straw(-76, -54, -82),
    straw(76, -54, 82),
    place(animal('crow', { mood: { eyes: 'shut' } }), { x: -62, y: -64, scale: 0.46, turn: 5 }),
    place(animal('crow', { mood: { eyes: 'shut' } }), { x: 62, y: -64, scale: 0.46, turn: -5, flip: true }),
    joined([
      { outline: box(-78, -66, 156, 24, 8), fill: c.rose, details: pattern('checks', c.honey) },
      { outline: 'M-28-66H28L34-2C20 4-20 4-34-2Z', fill: c.rose, details: pattern('checks', c.honey) },
    ]),
    place(solid(box(-9, -9, 18, 18, 3), c.blue, [line('M-12-4H12M-12 4H12', c.sky, 1)]), {
      x: 12,
      y: -20,
      turn: 10,
    }),
    straw(-16, 2, 180),
    straw(16, 2, 180),
    solid(evenBlob([0, -122], [24, -119], [37, -102], [36, -82], [24, -66], [0, -62]), c.biscuit),
    face('content', { y: -90, scale: 0.84 }),
    solid(
      blob([-54, -106], [-26, -112], [0, -114], [26, -112], [54, -106], [40, -99], [0, -101], [-40, -99]),
      c.honey,
    ),
    solid(blob([-28, -109], [-20, -134], [4, -146], [20, -132], [28, -109], [0, -112]), c.honey, [
      path('M-40-114C-20-119 20-119 40-114', { stroke: c.wood, width: 6 }),
    ]),
  ]);

export const foxUmbrella = () =>
  group([
    ...(
      [
        [-64, -64],
        [72, -58],
        [80, -84],
      ] as const
    ).map(([x, y]) => place(sign('drops'), { x, y, scale: 1.1, turn: 8 })),
    animal('fox', { mood: 'happy', arms: 'wave', legs: 'walk' }),
    rod('M-51-62C-50-80-40-96-26-104', c.gold, 4),
    place(maple(c.gold, '#F0B75A'), { x: -8, y: -86, turn: 6, scale: 1.3, squash: 0.22 }),
  ]);
