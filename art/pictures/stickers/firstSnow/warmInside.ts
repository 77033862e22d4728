import {
  alive,
  withSignsAround,
  blob,
  box,
  circle,
  cloth,
  colour as c,
  symmetricBlob,
  face,
  gleam,
  group,
  ink,
  line,
  oval,
  pair,
  path,
  place,
  rod,
  solid,
} from '../../../model/pieces.ts';

const chestnut = (x: number, y: number, turn: number) =>
  place(
    solid(symmetricBlob([0, -20], [7, -15], [18, -6], [17, 8], [8, 14], [0, 14]), '#8E5B4C', [
      path(blob([0, -13], [5, -2], [4, 8], [0, 12], [-4, 8], [-5, -2]), { fill: c.gold }),
    ]),
    { x, y, turn },
  );
export const hotChestnuts = () =>
  withSignsAround(
    group([
      chestnut(-27, -76, -24),
      chestnut(27, -76, 22),
      chestnut(0, -88, 5),
      chestnut(-14, -66, -8),
      chestnut(15, -66, 12),
      alive(
        solid('M-44-66C-20-58 20-58 44-66L7 6C4 11-4 11-7 6Z', c.cream, [
          path('M-40-80L-14 20M-16-80L-4 20M16-80L4 20M40-80L14 20', { stroke: c.rose, width: 5 }),
        ]),
        { mood: 'cozy', calm: true, at: { y: -45, scale: 0.72 } },
      ),
    ]),
    'steam',
    2,
  );

const cloveOutline = 'M0-5L2-2L5 0L2 2L0 5L-2 2L-5 0L-2-2Z';
const cloves = (
  [
    [0, -78],
    [0, -66],
    [-12, -72],
    [12, -72],
    [-40, -52],
    [-42, -39],
    [-39, -26],
    [-31, -15],
    [40, -52],
    [42, -39],
  ] as const
).map(([x, y]) => place(path(cloveOutline, { fill: '#8E5B4C' }), { x, y, turn: x }));
const orangeSlice = () =>
  solid('M-28 0A28 28 0 0 1 28 0Z', c.honey, [
    path('M-23 0A23 23 0 0 1 23 0Z', { fill: c.cream }),
    path('M-19-2A19 19 0 0 1-11-15L-3-2ZM-8-17A19 19 0 0 1 8-17L0-4ZM11-15A19 19 0 0 1 19-2H3Z', {
      fill: c.gold,
    }),
  ]);
export const orangeAndCloves = () =>
  group([
    solid(oval(0, -45, 47, 45), c.honey, [
      path('M-4-96C-42-72-38-22-10 6M4-96C42-72 38-22 10 6', { stroke: c.violet, width: 7 }),
      ...cloves,
    ]),
    face('happy', { y: -39, scale: 0.72 }),
    place(cloth('bow', { fill: c.violet }), { y: -92, scale: 0.82 }),
    gleam('M-36-62C-34-68-30-73-26-76'),
    place(orangeSlice(), { x: 40, y: 4, turn: -8 }),
  ]);

export const toastedMarshmallow = () =>
  place(
    [
      rod('M0 40V-104', c.wood, 5),
      alive(
        solid(
          'M-36-74C-36-90-24-92 0-92S36-90 36-74V-24C37-8 30-6 27-14C24-20 18-18 18-8C18 6 6 6 5-8C4-16-4-18-6-10C-8-2-18-4-18-14C-20-22-24-18-27-14C-32-8-37-12-36-24Z',
          c.cream,
          [
            path('M-50-100H50V-66C36-58 28-72 14-64S-10-58-20-66S-40-62-50-60Z', { fill: c.honey }),
            path('M-50-100H50V-82C30-74 16-86 0-80S-30-84-50-76Z', { fill: c.wood }),
          ],
        ),
        { mood: 'happy', at: { x: 0, y: -46, scale: 0.84 } },
      ),
    ],
    { turn: 24 },
  );

export const littleStove = () =>
  group([
    rod('M0-84V-108C0-118 6-122 16-122H36', c.slate, 13),
    solid(box(32, -133, 12, 22, 4), c.slate),
    pair(solid(blob([20, -16], [34, -14], [38, -1], [26, -1]), c.night)),
    solid(symmetricBlob([0, -82], [26, -80], [44, -60], [46, -36], [32, -12], [0, -9]), c.night),
    solid(box(-36, -90, 72, 12, 6), c.slate),
    solid(oval(0, -45, 33), c.gold),
    solid(oval(0, -45, 26), c.plum),
    group(
      [
        solid(
          blob(
            [2, -74],
            [10, -62],
            [20, -52],
            [22, -36],
            [14, -22],
            [-14, -22],
            [-22, -36],
            [-19, -50],
            [-8, -60],
          ),
          c.honey,
          [path(oval(0, -26, 15, 14), { fill: c.gold })],
        ),
      ],
      { clip: oval(0, -45, 26) },
    ),
    face('happy', { y: -42, scale: 0.6 }),
    solid(oval(38, -44, 4.4), c.rose),
  ]);

const cutouts = [0, 60, 120, 180, 240, 300]
  .map((turn) => {
    const at = (distance: number, degrees: number) => {
      const angle = ((turn + degrees - 90) * Math.PI) / 180;
      return `${(Math.cos(angle) * distance).toFixed(1)} ${(Math.sin(angle) * distance).toFixed(1)}`;
    };
    return `M${at(32, 0)}L${at(39, 9)}L${at(49, 0)}L${at(39, -9)}Z`;
  })
  .join('');
const paperStar = blob(
  ...Array.from({ length: 24 }, (_, i): [number, number] => {
    const distance = [58, 43, 35, 43][i % 4] ?? 50;
    const angle = ((i * 15 - 90) * Math.PI) / 180;
    return [Math.cos(angle) * distance, Math.sin(angle) * distance];
  }),
);
const scissorHalf = (side: number) =>
  group([
    solid(oval(side * 13, 22, 11, 13), c.rose),
    circle(side * 13, 22, 5.6, { fill: c.milk, stroke: ink }),
    solid(
      `M${side * 7} 12L${side * -4}-48C${side * -6}-52 ${side * -10}-50 ${side * -10}-46L${side * -5} 10Z`,
      c.mist,
    ),
  ]);
export const paperSnowflake = () =>
  group([
    group([solid(paperStar, c.milk, [line('M0-60V60M-52-30L52 30M52-30L-52 30', c.sky, 1)])], {
      without: cutouts,
    }),
    path(cutouts, { stroke: ink }),
    path(oval(0, 0, 24), { fill: c.milk }),
    face('happy', { y: -4, scale: 0.62 }),
    place([scissorHalf(-1), scissorHalf(1), circle(0, 6, 2.4, { fill: ink })], {
      x: 30,
      y: 38,
      turn: -64,
      scale: 0.86,
    }),
  ]);
