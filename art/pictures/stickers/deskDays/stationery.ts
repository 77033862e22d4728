import {
  alive,
  blob,
  book,
  box,
  circle,
  colour as c,
  face,
  group,
  ink,
  joined,
  line,
  oval,
  pair,
  path,
  place,
  rod,
  sheet,
  sign,
  solid,
  star,
  tube,
} from '../../../model/pieces.ts';

export const sharpPencil = () => {
  const shaving = (x: number, turn: number, flip = false) =>
    place(
      solid(blob([-14, 2], [-10, -10], [2, -14], [14, -6], [12, 4], [4, -2], [-4, 4]), c.biscuit, [
        line('M-16-6C-6-18 8-18 18-4', c.gold, 3),
      ]),
      { x, y: 2, turn, flip },
    );
  return group([
    alive(
      solid('M-30-84L-6-128C-3-133 3-133 6-128L30-84V-8C30-3 27 0 22 0H-22C-27 0-30-3-30-8Z', c.gold, [
        path('M-40-140H40V-82L30-76L15-86L0-76L-15-86L-30-76L-40-82Z', { fill: c.cream }),
        path('M-40-140H40V-114C10-108-10-108-40-114Z', { fill: c.blue }),
        path('M-40-12H40V10H-40Z', { fill: c.blush }),
        path('M-40-22H40V-12H-40Z', { fill: c.mist }),
      ]),
      { mood: { eyes: 'open', mouth: 'smile', brows: 'cross' }, arms: 'hip', at: { y: -52, scale: 0.84 } },
    ),
    shaving(-38, -8),
    shaving(40, 8, true),
    shaving(18, 20),
  ]);
};

export const tiredEraser = () =>
  group([
    place(
      alive(
        solid(
          blob(
            [-50, -8],
            [-52, -40],
            [-44, -56],
            [-16, -62],
            [24, -62],
            [50, -58],
            [54, -10],
            [46, 0],
            [-40, 0],
          ),
          c.blush,
          [path('M12-80H80V20H12Z', { fill: c.blue }), path('M12-80H20V20H12Z', { fill: c.milk })],
        ),
        {
          mood: { eyes: 'droopy', mouth: 'tongue', cheeks: c.rose },
          at: { x: -18, y: -32, scale: 0.84 },
          arms: 'down',
          fill: c.blush,
        },
      ),
      { turn: -7 },
    ),
    place(sign('drops', c.sky), { x: -46, y: -66, turn: -24, scale: 1.1 }),
    ...[
      [-58, 4, 5],
      [-46, 10, 4],
      [-68, 9, 3.4],
      [-32, 9, 3],
    ].map(([x = 0, y = 0, r = 0]) => solid(oval(x, y, r, r * 0.8), c.rose, [], 0.4)),
  ]);

export const stickyReminder = () =>
  group([
    alive(
      solid('M-42-86H42C44-86 46-84 46-82V-22L24 0H-42C-44 0-46-2-46-4V-82C-46-84-44-86-42-86Z', c.gold, [
        path('M-60-100H60V-74H-60Z', { fill: c.honey, opacity: 0.5 }),
      ]),
      {
        mood: { eyes: 'wide', mouth: 'smile', brows: 'raised', cheeks: c.rose },
        arms: ['hip', 'up'],
        at: { y: -48, scale: 0.98 },
      },
    ),
    solid('M24 0C22-8 24-18 28-22C34-24 42-24 46-22Z', c.cream),
    path('M52-55L66-52', { stroke: ink, width: 6 }),
    path('M52-55L66-52', { stroke: c.blue, width: 3 }),
    place([solid('M0 0L-13-9V9ZM0 0L13-9V9Z', c.blue, [], 0.6), solid(oval(0, 0, 4), c.blue, [], 0.4)], {
      x: 66,
      y: -52,
      turn: 10,
    }),
  ]);

/** Somebody is still in there. */
export const paperMountain = () => {
  const slab = (i: number, x: number, wide: number, fill: string) =>
    place(solid(box(-wide / 2, -13, wide, 14, 4), fill, [line(`M${-wide / 2 - 4}-6H${wide}`, c.mist, 0.9)]), {
      x,
      y: -i * 12,
      turn: i % 2 ? 2.4 : -2.6,
    });
  return group([
    slab(0, 0, 104, c.milk),
    slab(1, -3, 98, c.sky),
    slab(2, 3, 100, c.milk),
    slab(3, 1, 92, c.cream),
    solid(box(-38, -62, 82, 18, 5), c.night),
    ...[-12, 12].map((x) =>
      group([solid(oval(x, -53, 6.4, 6.8), c.milk, [], 0.1), circle(x + 1, -52, 3.2, { fill: ink })]),
    ),
    solid(
      tube(
        [
          [36, -50],
          [62, -58],
          [70, -80],
        ],
        [12, 12, 16],
      ),
      c.milk,
    ),
    slab(5, 10, 92, c.milk),
    slab(6, 8, 96, c.gold),
    slab(7, 16, 84, c.milk),
    slab(8, 14, 88, c.blue),
    slab(9, 22, 78, c.milk),
    slab(10, 20, 80, c.cream),
    place(sheet({ wide: 40, high: 50, lines: 3 }), { x: 62, y: -126, turn: 24, scale: 0.7 }),
  ]);
};

export const paperClipChain = () => {
  const fills = [c.rose, c.gold, c.blue, c.leaf, c.violet, c.honey];
  const spots: [number, number, number][] = [
    [-66, -26, -38],
    [-40, -40, 8],
    [-15, -26, 46],
    [13, -16, 4],
    [40, -32, -44],
    [62, -60, -62],
  ];
  const clip = (fill: string) => {
    const d = 'M10-5H-14A6.6 6.6 0 0 0-14 8H15A10 10 0 0 0 15-12H-12';
    return group([path(d, { stroke: ink, width: 8 }), path(d, { stroke: fill, width: 4.6 })]);
  };
  return group([
    ...spots.map(([x, y, turn], i) => place(clip(fills[i] ?? c.gold), { x, y, turn })).toReversed(),
    solid(oval(-78, -42, 25, 23), c.rose),
    line('M-88-64C-90-72-96-76-100-76M-70-64C-68-72-64-76-60-77', c.rose, 2.2),
    face({ eyes: 'half', mouth: 'flat' }, { x: -79, y: -46, scale: 0.62 }),
  ]);
};

export const loudStapler = () =>
  group([
    solid(blob([-62, 2], [-60, -10], [20, -12], [58, -14], [64, -2], [58, 6], [-56, 6]), c.slate),
    place(
      [
        solid(blob([-100, 0], [-98, -14], [-10, -18], [6, -6], [-6, 6], [-94, 8]), c.mist),
        alive(
          solid(
            blob([-104, -8], [-106, -28], [-84, -42], [-30, -46], [2, -38], [12, -14], [4, -2], [-90, -2]),
            c.rose,
          ),
          { mood: { eyes: 'glare', mouth: 'grit', cheeks: false }, at: { x: -56, y: -27, scale: 0.78 } },
        ),
      ],
      { x: 46, y: -8, turn: 27 },
    ),
    solid(oval(46, -12, 9), c.gold),
    ...[
      [-66, -28, -20],
      [-80, -14, 14],
      [-84, -38, 40],
    ].map(([x = 0, y = 0, turn = 0]) => place(rod('M-7 5V-5H7V5', c.gold, 2.6), { x, y, turn })),
  ]);

export const rolledDiploma = () =>
  place(
    [
      solid(blob([-8, -38], [-28, -18], [-30, 0], [-18, -4], [-8, 4], [0, -20]), c.rose),
      solid(blob([8, -38], [28, -18], [30, 0], [18, -4], [8, 4], [0, -20]), c.rose),
      alive(
        solid(box(-29, -118, 58, 122, 12), c.cream, [
          path('M18-130V10', { stroke: c.biscuit, width: 3 }),
          path('M-40-46H40V-32H-40Z', { fill: c.rose }),
        ]),
        {
          mood: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose },
          arms: 'up',
          at: { x: -2, y: -76, scale: 0.76 },
        },
      ),
      solid(oval(0, -114, 28, 9), c.biscuit, [path(oval(2, -113, 14, 4), { stroke: c.wood, lines: 1.2 })]),
      solid(
        blob([0, -57], [13, -53], [18, -39], [13, -25], [0, -21], [-13, -25], [-18, -39], [-13, -53]),
        c.gold,
      ),
      path(blob([-7, -33], [0, -40], [7, -33], [5, -29], [0, -31], [-5, -29]), { fill: c.honey }),
      ...[-9, -3, 3, 9].map((x) => circle(x, Math.abs(x) > 5 ? -42 : -47, 2.4, { fill: c.honey })),
    ],
    { turn: 9 },
  );

export const bigIdea = () =>
  group([
    place(book('open', { fill: c.blue }), { scale: 1.2 }),
    joined(
      [
        [-26, -38, 11],
        [-10, -46, 14],
        [12, -44, 14],
        [27, -37, 10],
        [0, -34, 13],
      ].map(([x = 0, y = 0, r = 0]) => ({ outline: oval(x, y, r), fill: c.milk })),
      1.4,
    ),
    place(
      [
        solid(blob([-10, 0], [0, 26], [10, 0], [0, -6]), c.honey, [circle(0, 4, 6, { fill: c.gold })]),
        pair(solid('M20-34L44-12L40 6L16-4Z', c.gold)),
        solid('M0-100C18-86 28-62 26-34C25-18 20-4 16 0H-16C-20-4-25-18-26-34C-28-62-18-86 0-100Z', c.milk, [
          path('M-50-110H50V-76C10-68-10-68-50-76Z', { fill: c.blue }),
          path('M-50-10H50V10H-50Z', { fill: c.blue }),
          line('M0-68V-52M0-24V-10', c.mist, 1),
        ]),
        face({ eyes: 'star', mouth: 'laugh', cheeks: c.rose }, { y: -46, scale: 0.68 }),
      ],
      { x: 2, y: -72, turn: 9 },
    ),
    place(path(star, { fill: c.gold, stroke: ink }), { x: -36, y: -78, scale: 1.5 }),
  ]);
