import { wings } from '../../../model/outfits.ts';
import {
  alive,
  blob,
  box,
  circle,
  colour as c,
  mirrorPoints,
  transformPoints,
  face,
  gleam,
  group,
  ink,
  joined,
  line,
  oval,
  path,
  place,
  rod,
  sign,
  solid,
  tube,
  type Expression,
  type Point,
} from '../../../model/pieces.ts';

export const tooManyTabs = () => {
  const tabs = [c.rose, c.gold, c.mint, c.violet, c.honey, c.sky, c.blush, c.leaf, c.lilac, c.gold];
  return group([
    ...tabs.map((fill, i) =>
      place(solid(box(-9, -34 - ((i * 7) % 13), 18, 56, 5), fill, [line('M-4-22H4', c.milk, 1.4)]), {
        x: -52 + i * 11.6,
        y: -66,
        turn: (i - 4.5) * 3.4,
      }),
    ),
    solid(box(-64, -80, 128, 84, 10), c.cream, [path('M-80-90H80V-62H-80Z', { fill: c.blue })]),
    ...[c.rose, c.gold, c.mint].map((fill, i) => circle(-52 + i * 12, -71, 3.8, { fill })),
    face({ eyes: 'dizzy', mouth: 'wobble', cheeks: c.rose }, { y: -33, scale: 1.2 }),
  ]);
};

export const deadlineHourglass = () =>
  group([
    solid(
      'M-34-112H34C36-84 10-70 8-57C10-44 36-30 34-4H-34C-36-30-10-44-8-57C-10-70-36-84-34-112Z',
      '#E4F2FC',
      [
        path('M-14-78C-6-74 6-74 14-78L0-56Z', { fill: c.gold }),
        path('M0-60V-30', { stroke: c.gold, width: 3 }),
        path('M-50-24C-20-34 20-34 50-24V10H-50Z', { fill: c.gold }),
      ],
    ),
    rod('M-42-106V-8M42-106V-8', c.wood, 5),
    face({ eyes: 'wide', mouth: 'wobble', brows: 'worried', cheeks: c.rose }, { y: -24, scale: 0.7 }),
    solid(box(-52, -122, 104, 16, 7), c.wood),
    solid(box(-52, -8, 104, 16, 7), c.wood),
    gleam('M-24-98C-23-90-20-85-16-80'),
    place(sign('drops'), { x: 57, y: -70, turn: 22, scale: 1.3 }),
    place(sign('drops'), { x: -57, y: -84, turn: -22, scale: 1.1 }),
  ]);

export const cleanWhiteboard = () =>
  group([
    rod('M-46-30L-50 14M46-30L50 14M-48-4H48', c.slate, 5),
    ...[-50, 50].map((x) => solid(oval(x, 17, 7), c.night)),
    solid(box(-68, -100, 136, 84, 9), c.slate),
    path(box(-60, -92, 120, 68, 5), { fill: c.milk, stroke: ink }),
    path('M-46-64C-32-92-20-86-14-76C-8-66 4-68 12-80', { stroke: c.violet, inkScale: 2.6 }),
    ...[
      [28, c.rose],
      [40, c.gold],
      [52, c.blue],
    ].map(([x, fill]) => solid(oval(Number(x), -82, 5), String(fill), [], 0.6)),
    face({ eyes: 'shut', mouth: 'smile', cheeks: c.rose }, { x: 4, y: -50, scale: 0.98 }),
    solid(box(-30, -22, 60, 9, 4), c.mist),
    solid(box(-16, -29, 24, 8, 3), c.blue),
  ]);

export const endlessMeeting = () => {
  const bubble = (x: number, y: number, fill: string, tail: Point, look: Expression) =>
    group([
      joined([
        {
          outline: tube(
            [
              [x, y],
              [x + tail[0] * 0.6, y + tail[1] * 0.6],
              [x + tail[0], y + tail[1]],
            ],
            [34, 19, 0],
          ),
          fill,
        },
        {
          outline: blob(
            ...transformPoints(mirrorPoints([0, -31], [26, -29], [40, -14], [41, 8], [28, 24], [0, 27]), {
              x,
              y,
            }),
          ),
          fill,
        },
      ]),
      face(look, { x, y: y - 6, scale: 0.9 }),
    ]);
  return group([
    bubble(-39, -84, c.gold, [-28, -42], { eyes: 'happy', mouth: 'laugh', cheeks: c.rose }),
    bubble(40, -90, c.cream, [26, -42], { eyes: 'away', mouth: 'munch' }),
    bubble(-42, -24, c.blue, [-26, 42], { eyes: 'half', mouth: 'flat', cheeks: false }),
    bubble(39, -28, c.mist, [28, 42], { eyes: 'shut', mouth: 'gasp', cheeks: c.rose }),
    solid(oval(50, -14, 9), c.sky, [circle(47, -17, 2.2, { fill: c.milk })], 0.8),
  ]);
};

export const officeChairSpin = () =>
  group([
    rod('M0-30V-6M-36 6L0-6L36 6M0-6V8', c.slate, 6),
    ...[-38, 0, 38].map((x) => solid(oval(x, x ? 11 : 15, 7), c.night)),
    place(
      [
        rod('M-44-64C-58-64-58-40-44-40M44-64C58-64 58-40 44-40', c.slate, 6),
        alive(
          solid(
            blob(
              [-36, -64],
              [-40, -100],
              [-28, -122],
              [0, -126],
              [28, -122],
              [40, -100],
              [36, -64],
              [0, -58],
            ),
            c.violet,
          ),
          {
            mood: { eyes: 'dizzy', mouth: 'laugh', cheeks: c.rose },
            at: { y: -96, scale: 0.96 },
          },
        ),
        solid(box(-46, -54, 92, 25, 12), c.violet),
      ],
      { turn: -7, x: -4 },
    ),
    line('M-66-100C-82-70-72-34-46-16M58-100C76-74 72-40 46-18', c.gold, 2.6),
    line('M-54-26L-46-16L-58-12M55-15L46-18L50-29', c.gold, 2.6),
  ]);

export const payday = () => {
  const coin = (x: number, y: number, r = 11, turn = 1) =>
    solid(
      oval(x, y, r * turn, r),
      c.gold,
      [path(oval(x, y, r * 0.58 * turn, r * 0.58), { stroke: c.honey, width: 2.4 })],
      0.9,
    );
  return group([
    place(wings(), { y: 10, scale: 1.36 }),
    coin(-24, -92, 11),
    coin(4, -106, 12, 0.7),
    coin(28, -88, 11),
    coin(0, -76, 11),
    solid(box(-44, -68, 88, 30, 8), c.plum),
    alive(
      solid(box(-50, -58, 100, 60, 13), c.blue, [
        path(box(-45, -53, 90, 50, 9), { stroke: c.sky, inkScale: 1 }),
      ]),
      { mood: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose }, at: { x: -6, y: -32, scale: 1 } },
    ),
    solid(box(33, -38, 26, 18, 8), c.gold),
    circle(42, -29, 3, { fill: c.wood }),
  ]);
};
