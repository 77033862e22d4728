import {
  alive,
  blob,
  box,
  cheeksOf,
  circle,
  cloth,
  colour as c,
  container,
  symmetricBlob,
  eyesOf,
  gleam,
  group,
  ink,
  joined,
  oval,
  path,
  place,
  rod,
  sign,
  solid,
  tube,
  vessel,
} from '../../../model/pieces.ts';

export const laundryBasket = () => {
  const shirt = (x: number, y: number, fill: string, scale: number, turn = 0) =>
    place(cloth('heap', { fill }), { x, y, scale, turn });
  return group([
    container('basket', {
      inside: group([
        shirt(-10, -52, c.gold, 0.66, -6),
        shirt(14, -44, c.lilac, 0.68, 8),
        shirt(-16, -34, c.violet, 0.6, -4),
      ]),
    }),
    place(
      alive(cloth('sock', { fill: c.rose, pattern: 'stripes', trim: c.milk }), {
        mood: { eyes: 'wide', mouth: 'gasp', cheeks: c.rose },
        at: { x: -2, y: -48, scale: 0.5 },
        arms: 'up',
      }),
      { x: 44, y: -18, scale: 0.74, turn: 14 },
    ),
  ]);
};

export const hungryWasher = () =>
  group([
    solid(box(-48, -112, 96, 112, 13), c.milk, [path('M-60-120H60V-92H-60Z', { fill: c.lilac })]),
    solid(box(-39, -106, 30, 9, 4.5), c.violet, [], 0.5),
    solid(oval(31, -102, 7), c.gold, [], 0.6),
    place([cheeksOf({ cheeks: c.rose }), eyesOf({ eyes: 'happy' })], { y: -80, scale: 1.12 }),
    solid(oval(0, -38, 33), c.mist),
    path(oval(0, -38, 24), { fill: '#8E3F63', stroke: ink }),
    group(
      [place(cloth('sweater', { fill: c.rose, pattern: 'stripes', trim: c.blush }), { y: 20, scale: 0.54 })],
      { clip: 'M-24-38A24 24 0 0 1 24-38L40-30V40H-40V-30Z' },
    ),
  ]);

export const broomDance = () =>
  group([
    place(
      [
        rod('M0-46V-112', c.wood, 8),
        alive(
          solid('M-19-44H19L34-3C22 3 12-2 0 2C-12-2-22 3-34-3Z', c.gold, [
            path('M-22-14L-25 4M-8-14V4M8-14V4M22-14L25 4', { stroke: c.honey, inkScale: 1.4 }),
          ]),
          { mood: { eyes: 'shut', mouth: 'smile', cheeks: c.rose }, at: { y: -27, scale: 0.72 } },
        ),
        solid(box(-21, -54, 42, 13, 5), c.violet),
      ],
      { x: -42, turn: 20, scale: 1.08 },
    ),
    place(
      [
        rod('M0-50V-82', c.violet, 10),
        alive(
          solid(
            'M-20-54H20C24-54 26-52 27-48L34-4C35 0 33 2 29 2H-29C-33 2-35 0-34-4L-27-48C-26-52-24-54-20-54Z',
            c.lilac,
          ),
          {
            mood: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose },
            at: { y: -30, scale: 0.78 },
          },
        ),
        solid(box(-36, -6, 72, 10, 5), c.violet),
      ],
      { x: 56, y: -2, turn: 8, scale: 1.06 },
    ),
    ...[
      [6, 6, 5],
      [14, -4, 3.6],
      [3, -7, 3.4],
    ].map(([x = 0, y = 0, r = 0]) => solid(oval(x, y, r), c.honey, [], 0.4)),
  ]);

export const sundayDishes = () => {
  const plate = (x: number, y: number, half: number, fill: string, turn = 0) =>
    place(solid(symmetricBlob([0, -6], [half, -7], [half * 0.6, 5], [0, 6]), fill), { x, y, turn });
  return group([
    rod('M50-34V-82C50-104 20-104 22-88', c.mist, 7),
    plate(0, -46, 50, c.milk),
    plate(3, -56, 45, c.lilac, 2),
    place(vessel('pot', { fill: c.violet }), { x: -14, y: -60, scale: 0.56, turn: -9 }),
    place(vessel('cup', { fill: c.gold }), { x: 22, y: -62, scale: 0.5, turn: 7 }),
    plate(-2, -94, 31, c.blush, -5),
    plate(2, -103, 26, c.milk, 4),
    joined(
      [
        [-24, -106, 9],
        [-13, -116, 13],
        [3, -124, 16],
        [17, -112, 12],
        [25, -104, 8],
        [-18, -99, 7],
        [4, -98, 10],
        [14, -92, 6],
      ].map(([x = 0, y = 0, r = 0]) => ({ outline: oval(x, y, r), fill: c.milk })),
      1.4,
    ),
    alive(solid('M-62-40H62L55-8C54-2 50 2 44 2H-44C-50 2-54-2-55-8Z', c.mist), {
      mood: { eyes: 'dizzy', mouth: 'wobble', cheeks: c.rose },
      at: { y: -22, scale: 0.86 },
    }),
    solid(box(-68, -46, 136, 13, 6), c.wood),
    place(sign('bubbles'), { x: 32, y: -122, scale: 1.2 }),
    place(sign('bubbles'), { x: -36, y: -116, scale: 0.9 }),
  ]);
};

export const shoppingBag = () =>
  group([
    place(
      solid(
        tube(
          [
            [0, 0],
            [0, -50],
            [0, -92],
          ],
          [25, 28, 22],
        ),
        c.honey,
        [path('M-9-88L9-80M-12-72L11-63M-12-55L12-46', { stroke: c.biscuit, width: 5 })],
      ),
      { x: -24, y: -48, turn: -13 },
    ),
    place(
      [
        solid(
          tube(
            [
              [0, -44],
              [-8, -66],
              [-20, -84],
            ],
            [13, 17, 0],
          ),
          c.leaf,
        ),
        solid(
          tube(
            [
              [0, -44],
              [8, -68],
              [22, -80],
            ],
            [13, 17, 0],
          ),
          c.leaf,
        ),
        solid(
          tube(
            [
              [0, -40],
              [0, -66],
              [-2, -96],
            ],
            [15, 18, 0],
          ),
          c.mint,
        ),
        solid(
          tube(
            [
              [0, 0],
              [0, -48],
            ],
            17,
          ),
          c.milk,
          [path('M-20-60H20V-34H-20Z', { fill: c.mint })],
        ),
      ],
      { x: 6, y: -50, turn: 4 },
    ),
    ...[0, 1].map((i) =>
      place(solid(symmetricBlob([0, -20], [11, -8], [10, 4], [0, 8]), i ? c.biscuit : c.cream), {
        x: 25 + i * 17,
        y: -82 + i * 3,
      }),
    ),
    alive(
      solid(
        'M-46-76L-37-83L-28-76L-18-83L-9-76L0-83L9-76L18-83L28-76L37-83L46-76L49-4C49 0 47 2 43 2H-43C-47 2-49 0-49-4Z',
        c.wood,
        [path('M34-90L37 10H60V-90Z', { fill: '#C48A60' })],
      ),
      { mood: { eyes: 'happy', mouth: 'cat', cheeks: c.rose }, at: { x: -5, y: -40, scale: 1 } },
    ),
  ]);

export const piggyBank = () =>
  group([
    path('M48-46C62-46 64-62 55-62C47-62 49-50 60-50', { stroke: ink, width: 8 }),
    path('M48-46C62-46 64-62 55-62C47-62 49-50 60-50', { stroke: c.rose, width: 4.6 }),
    joined([
      ...[-30, -6, 18, 38].map((x) => ({ outline: box(x - 9, -20, 18, 24, 7), fill: c.rose })),
      { outline: blob([-34, -74], [-40, -92], [-30, -94], [-12, -82]), fill: c.rose },
      { outline: blob([-2, -80], [10, -96], [18, -90], [14, -74]), fill: c.rose },
      {
        outline: blob(
          [-52, -44],
          [-42, -70],
          [-14, -82],
          [20, -80],
          [46, -64],
          [54, -38],
          [42, -14],
          [10, -6],
          [-28, -8],
          [-48, -22],
        ),
        fill: c.blush,
      },
    ]),
    place([cheeksOf({ cheeks: c.rose }), eyesOf({ eyes: 'star' })], { x: -18, y: -52, scale: 0.98 }),
    solid(oval(-18, -38, 13, 10), c.rose, [
      circle(-22.4, -38, 2.4, { fill: ink }),
      circle(-13.6, -38, 2.4, { fill: ink }),
    ]),
    path('M22-74L38-66', { stroke: ink, width: 5 }),
    solid(oval(38, -92, 18), c.gold, [path(oval(38, -92, 11.4), { stroke: c.honey, width: 3 })]),
    gleam('M27-97C28-101 31-104 34-105'),
  ]);
