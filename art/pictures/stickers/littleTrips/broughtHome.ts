import {
  blob,
  box,
  circle,
  colour as c,
  ellipse,
  face,
  gleam,
  group,
  ink,
  leaf,
  line,
  oval,
  path,
  place,
  rod,
  sky,
  solid,
  type Mood,
} from '../../../model/pieces.ts';

const dumpling = (y: number, mood: Mood, glaze: string) =>
  group([
    solid(oval(0, y, 34, 29), c.cream, [path(glaze, { fill: '#9A5F50', at: { y } })]),
    face(mood, { y: y + 3, scale: 0.72 }),
    gleam(`M-18 ${y - 18}C-14 ${y - 22}-8 ${y - 24}-4 ${y - 24}`),
  ]);
export const streetSnack = () =>
  place(
    [
      rod('M0-114V78', c.wood, 5),
      dumpling(42, 'content', 'M-50-50H50V-8C40-4 38-16 28-14S20-4 12-6S4-18-6-14S-14 0-20-2S-28-14-50-8Z'),
      dumpling(-8, 'happy', 'M-50-50H50V-12C40-8 32-18 24-14S14-8 6-12S-6-18-14-13S-20-6-26-8S-36-14-50-8Z'),
      dumpling(
        -58,
        'playful',
        'M-50-50H50V-6C40-2 36-14 28-13S18-10 12-13S-2-16-10-12S-18-8-24-11S-36-14-50-10Z',
      ),
    ],
    { turn: 28 },
  );

const palm = (at: { x: number; y: number; scale?: number }) =>
  place(
    [
      rod('M0 0C-4-18-2-30 6-44', c.wood, 6),
      ...[-172, -132, -78, -30, 12].map((turn) => leaf(c.leaf, { x: 6, y: -44, turn, scale: 0.82 })),
      solid(oval(2, -40, 4.4), c.cocoa),
    ],
    at,
  );

export const souvenirMagnet = () =>
  group([
    palm({ x: 2, y: -94, scale: 1.1 }),
    solid(blob([-46, -78], [-30, -92], [0, -100], [30, -92], [46, -78], [20, -72], [-20, -72]), c.gold),
    solid(
      blob(
        [-58, -72],
        [-44, -84],
        [-26, -76],
        [-6, -84],
        [14, -76],
        [34, -84],
        [58, -72],
        [40, -62],
        [-40, -62],
      ),
      c.blue,
    ),
    solid('M-52-68H-22V-34C-22-10 22-10 22-34V-68H52V-30C52 24-52 24-52-30Z', c.rose, [
      path('M-60-80H60V-50H-60Z', { fill: c.milk }),
    ]),
    face({ eyes: 'wink', mouth: 'tongue', cheeks: c.blush }, { y: -16, scale: 0.86 }),
    gleam('M-45-40V-26'),
  ]);

export const blankPostcard = () =>
  place(
    [
      solid(box(-66, -92, 132, 92, 7), c.milk),
      group(
        [
          path(box(-70, -90, 140, 90), { fill: '#FFE1C2' }),
          place(sky.sun(), { x: -12, y: -18, scale: 0.86 }),
          path('M-70-36C-40-42-30-32-10-36S30-42 70-36V0H-70Z', { fill: c.mint, stroke: ink }),
          path('M-70-14C-30-24 20-20 70-2V10H-70Z', { fill: c.honey, stroke: ink }),
          line('M-46-26H-30M22-24H44', c.milk, 1.6),
        ],
        { clip: box(-58, -84, 116, 76, 4) },
      ),
      path(box(-58, -84, 116, 76, 4), { stroke: ink }),
      face({ eyes: 'happy', mouth: 'smile', cheeks: c.rose }, { x: -12, y: -60, scale: 0.6 }),
      place(
        [
          solid(box(-17, -21, 34, 42, 3), c.cream),
          path(box(-12.5, -16.5, 25, 33, 2), { fill: c.violet }),
          ellipse(0, 5, 6, 4.8, { fill: c.cream }),
          ...[-7, 0, 7].map((x) => circle(x, x ? -3 : -6, 2.6, { fill: c.cream })),
        ],
        { x: 52, y: -78, turn: 9 },
      ),
    ],
    { turn: -7 },
  );
