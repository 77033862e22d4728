import {
  blob,
  box,
  colour as c,
  face,
  gleam,
  group,
  heart,
  ink,
  line,
  oval,
  path,
  pattern,
  place,
  rod,
  sign,
  solid,
} from '../../../model/pieces.ts';

export const packedSuitcase = () =>
  group([
    rod('M-18-92V-118H18V-92', c.slate, 6),
    ...[-26, 26].map((x) => solid(oval(x, -3, 9), c.night)),
    place(
      [
        solid('M-4-14C22-20 44-8 48 16L52 44H20L16 20C12 12 4 12-4 12Z', c.cream, [
          path('M8-24V20M22-16L14 18M40-8L16 20M54 10L18 24M54 28H18', { stroke: c.rose, width: 4.4 }),
        ]),
        solid(box(15, 38, 41, 14, 4), c.rose),
      ],
      { x: 34, y: -70 },
    ),
    solid(box(-44, -98, 88, 92, 17), c.violet, [path('M-60-73H60', { stroke: c.gold, width: 4.4 })]),
    solid(box(22, -77, 10, 17, 4), c.gold),
    face('excited', { y: -42, scale: 0.94 }),
  ]);

const strap = (x: number) => path(`M${x}-200V20`, { stroke: c.cream, width: 7 });
export const tooMuchLuggage = () =>
  group([
    rod('M48-4V-118C48-126 56-128 64-126', c.slate, 5),
    place(solid(box(-24, -34, 48, 34, 10), c.mint, [strap(0)]), { x: -2, y: -112, turn: 12 }),
    rod('M-2-146C0-158 18-156 17-143', c.leaf, 4),
    place(solid(box(-38, -28, 72, 30, 9), c.lilac, pattern('dots', c.violet)), { x: -2, y: -86, turn: -7 }),
    place(solid(box(-34, -24, 68, 26, 11), c.violet, [strap(-18), strap(18)]), { x: 4, y: -64, turn: 5 }),
    solid(box(-46, -62, 90, 56, 12), c.honey),
    face({ eyes: 'squeeze', mouth: 'grit', cheeks: c.rose }, { x: -1, y: -38, scale: 0.84 }),
    rod('M-50-3H52', c.slate, 6),
    ...[-34, 38].map((x) => solid(oval(x, 4, 9), c.night)),
    place(sign('drops'), { x: -54, y: -74, turn: -24, scale: 1.4 }),
    place(sign('drops'), { x: -50, y: -102, turn: -30, scale: 1.1 }),
  ]);

export const trustyBackpack = () =>
  group([
    rod('M-14-104C-14-128 14-128 14-104', c.leaf, 6),
    solid(box(45, -90, 15, 18, 4), c.cream),
    solid(box(36, -78, 30, 70, 11), c.violet, [path('M20-56H80', { stroke: c.lilac, width: 8 })]),
    solid(box(30, -36, 41, 34, 11), c.leaf),
    solid(blob([-42, -4], [-46, -50], [-38, -92], [0, -106], [38, -92], [46, -50], [42, -4], [0, 2]), c.mint),
    solid(box(-44, -110, 88, 26, 13), c.honey, [
      path('M-20-120V-70M20-120V-70', { stroke: c.wood, width: 6 }),
    ]),
    line('M-38-97C-42-103-31-106-31-97C-31-92-36-92-36-96', ink, 1),
    solid(box(-35, -58, 70, 52, 14), '#D5F3E7', [path('M-50-52H50', { stroke: c.leaf, inkScale: 1.6 })]),
    face('happy', { y: -34, scale: 0.8 }),
  ]);

export const foldedMap = () =>
  place(
    [
      solid('M-66-84L-24-94L22-82L66-94V-8L22 4L-24-8L-66 2Z', c.cream, [
        path('M-80-100H-24V20H-80ZM22-100H80V20H22Z', { fill: c.mint }),
        path(blob([-70, -96], [-40, -92], [-46, -72], [-70, -66]), { fill: c.sky }),
        path(blob([70, 10], [40, 4], [48, -18], [70, -24]), { fill: c.honey, opacity: 0.7 }),
        path('M-24-100V10M22-100V10', { stroke: c.leaf, inkScale: 1.2 }),
      ]),
      path('M-50-16C-58-40-44-58-26-62C-6-68-6-80 12-78C26-76 28-66 38-64', {
        stroke: c.violet,
        width: 4,
      }),
      ...(
        [
          [-52, -28],
          [-43, -50],
          [-20, -64],
          [-4, -74],
          [22, -74],
        ] as const
      ).map(([x, y], i) =>
        path(oval(x, y, 2.6), { fill: i === 0 || i === 1 || i === 4 ? '#C4ECDC' : c.cream }),
      ),
      place(solid(heart, c.rose, [], 0.8), { x: 44, y: -64, scale: 2 }),
      face({ eyes: 'open', mouth: 'smile', cheeks: c.blush }, { y: -36, scale: 0.84 }),
    ],
    { turn: -5 },
  );

export const compass = () =>
  group([
    place(
      [
        solid(oval(0, 0, 42, 30), c.honey, [path(oval(0, 2, 32, 21), { fill: c.gold })]),
        gleam('M-24-7C-18-14-10-17-4-18'),
      ],
      { x: 0, y: -104 },
    ),
    solid(box(-12, -92, 24, 12, 5), c.wood),
    solid(oval(0, -42, 50, 47), c.honey),
    solid(oval(0, -42, 38, 36), c.cream, [
      path('M0-80V-72M0-12V-4M-40-42H-32M32-42H40', { stroke: c.wood, inkScale: 2 }),
    ]),
    face({ eyes: 'open', mouth: 'smile', cheeks: c.blush }, { y: -47, scale: 0.82 }),
    path(oval(0, -39, 5), { fill: c.cream }),
    place([solid('M-6 0L0-24L6 0Z', c.rose, [], 0.8), solid('M-6 0L0 17L6 0Z', c.violet, [], 0.8)], {
      y: -43,
      turn: 18,
    }),
    gleam('M-43-58C-40-68-34-76-26-81'),
  ]);

export const hotelKey = () =>
  group([
    path(oval(22, -76, 17), { stroke: ink, width: 8.4 }),
    path(oval(22, -76, 17), { stroke: c.slate, width: 5 }),
    place(
      [
        rod('M0 14V74M0 60H14M0 72H17', c.gold, 8),
        path(oval(0, 0, 13), { stroke: ink, width: 14 }),
        path(oval(0, 0, 13), { stroke: c.gold, width: 10.4 }),
      ],
      { x: 38, y: -64, turn: -14 },
    ),
    place(
      [
        solid(
          blob(
            [0, -94],
            [12, -88],
            [18, -68],
            [36, -44],
            [39, -18],
            [22, 0],
            [-22, 0],
            [-39, -18],
            [-36, -44],
            [-18, -68],
            [-12, -88],
          ),
          c.biscuit,
          [path('M-50-62C-20-56 20-56 50-62', { stroke: c.violet, width: 8 })],
        ),
        path(oval(0, -80, 4), { fill: ink }),
        face({ eyes: 'shut', mouth: 'smile', cheeks: c.rose }, { y: -32, scale: 0.84 }),
      ],
      { x: -20, y: 16, turn: 10 },
    ),
  ]);
