import {
  alive,
  blob,
  book,
  box,
  circle,
  colour as c,
  symmetricBlob,
  face,
  gleam,
  group,
  ink,
  joined,
  leaf,
  line,
  oval,
  pair,
  path,
  place,
  rod,
  solid,
  star,
  tube,
} from '../../../model/pieces.ts';

const apple = () =>
  group([
    rod('M0-66C0-74 3-80 7-84', c.wood, 4),
    leaf(c.leaf, { x: 4, y: -74, turn: -16, scale: 0.82 }),
    solid(symmetricBlob([0, -64], [16, -72], [36, -64], [44, -42], [36, -16], [18, -1], [0, -4]), c.rose),
    gleam('M-32-48C-31-55-27-59-22-61'),
  ]);

export const examBrain = () => {
  const arm = (side: number) =>
    solid(
      tube(
        [
          [side * 40, -48],
          [side * 64, -62],
          [side * 54, -92],
        ],
        [14, 14, 18],
      ),
      c.blush,
    );
  return group([
    arm(-1),
    arm(1),
    pair(solid(box(9, -14, 17, 22, 8), c.blush)),
    joined(
      [
        [-28, -24, 20],
        [-34, -46, 19],
        [-18, -66, 20],
        [8, -70, 20],
        [30, -54, 20],
        [34, -30, 19],
        [14, -18, 18],
        [-4, -20, 20],
        [0, -44, 34],
      ].map(([x = 0, y = 0, r = 0]) => ({ outline: oval(x, y, r), fill: c.blush })),
    ),
    line(
      'M-2-89C-7-82 4-77-2-70M-30-80C-22-84-16-76-20-70M24-84C18-78 22-70 29-72M-43-62C-36-64-32-58-35-53M45-58C38-62 34-56 36-51M-34-16C-26-20-20-14-22-9M34-18C26-20 22-14 24-10',
      c.rose,
      2,
    ),
    face({ eyes: 'squeeze', mouth: 'grit', cheeks: c.rose }, { y: -46, scale: 0.92 }),
    path(oval(-16.6, -43, 12.6) + oval(16.6, -43, 12.6) + 'M-4-44C-2-46 2-46 4-44', {
      stroke: ink,
      inkScale: 1.5,
    }),
    place(book('lying', { fill: c.blue }), { y: -97, scale: 1.36, turn: -3 }),
  ]);
};

export const calculatorPanic = () => {
  const key = (x: number, y: number, fill: string, turn = 0) =>
    place(solid(box(-8, -6.4, 16, 12.8, 4), fill, [], 0.7), { x, y, turn });
  return group([
    solid(box(-42, -112, 84, 114, 13), c.mint),
    solid(box(-33, -103, 66, 45, 7), c.cream),
    face({ eyes: 'tiny', mouth: 'wobble', brows: 'worried', cheeks: c.rose }, { y: -84, scale: 0.88 }),
    ...[-22, 0, 22].flatMap((x, i) =>
      [-44, -27, -10].map((y, j) =>
        (i + j * 2) % 4 === 2 || (i === 0 && j === 2)
          ? path(box(x - 7, y - 5, 14, 10, 3), { fill: c.leaf })
          : key(x, y, i === 2 ? c.gold : c.blue),
      ),
    ),
    key(54, -70, c.blue, 24),
    key(56, -44, c.gold, -30),
    key(-55, -52, c.blue, -20),
    key(-53, -84, c.gold, 32),
  ]);
};

export const schoolBag = () =>
  group([
    place(
      solid(box(-11, -66, 22, 70, 3), c.gold, [
        line('M-14-58H-3M-14-48H-6M-14-38H-3M-14-28H-6', c.wood, 1.4),
      ]),
      { x: -26, y: -64, turn: -9 },
    ),
    place(apple(), { x: 20, y: -68, scale: 0.58, turn: 8 }),
    pair(solid(box(46, -50, 15, 42, 7), c.blue)),
    solid(box(-50, -88, 100, 90, 13), c.rose),
    alive(solid(box(-38, -38, 76, 34, 8), c.blush), {
      mood: { eyes: 'wide', mouth: 'wobble', cheeks: c.rose },
      at: { y: -25, scale: 0.8 },
    }),
    solid(
      'M-52-80C-52-90-46-94-38-94H38C46-94 52-90 52-80V-56C52-48 46-46 40-46H-40C-46-46-52-48-52-56Z',
      c.rose,
    ),
    ...[-28, 28].map((x) =>
      group([solid(box(x - 6, -74, 12, 36, 4), c.blue), solid(box(x - 9, -56, 18, 14, 4), c.gold)]),
    ),
  ]);

export const appleForTeacher = () =>
  group([
    place(book('lying', { fill: c.blue }), { scale: 1.16 }),
    place(book('lying', { fill: c.gold }), { x: -2, y: -21, scale: 1.02, flip: true, turn: -1.5 }),
    place([apple(), face({ eyes: 'happy', mouth: 'cat', cheeks: c.blush }, { y: -36, scale: 0.94 })], {
      y: -40,
      scale: 1.08,
    }),
  ]);

export const lunchBox = () =>
  group([
    solid(box(-62, -104, 124, 56, 13), c.blue, [path(box(-52, -95, 104, 56, 8), { fill: c.sky })]),
    rod('M60-26V-94M53-108V-96C53-90 67-90 67-96V-108M60-108V-94', c.mist, 3.4),
    solid(box(-64, -62, 128, 66, 15), c.blue),
    path(box(-55, -54, 110, 50, 9), { fill: c.cream, stroke: ink }),
    solid(
      blob([-52, -18], [-52, -40], [-38, -54], [-14, -54], [0, -42], [2, -18], [-8, -8], [-42, -8]),
      c.milk,
    ),
    solid(box(-36, -18, 22, 12, 2), c.night),
    face({ eyes: 'happy', mouth: 'munch', cheeks: c.rose }, { x: -25, y: -37, scale: 0.62 }),
    solid(oval(20, -37, 16, 13), c.milk),
    circle(20, -38, 7.4, { fill: c.gold }),
    ...[
      [14, -14, 0],
      [32, -17, 16],
      [45, -36, -10],
    ].map(([x = 0, y = 0, turn = 0]) => place(solid(star, c.honey, [], 0.5), { x, y, turn, scale: 1.4 })),
  ]);

export const graduationCap = () =>
  group([
    alive(solid('M-40-62H40V-18C40-4 22 4 0 4C-22 4-40-4-40-18Z', c.plum), {
      mood: { eyes: 'star', mouth: 'laugh', cheeks: c.rose },
      at: { y: -26, scale: 0.98 },
    }),
    solid(
      'M-5-103C-2-104.4 2-104.4 5-103L70-74C74-72 74-69 70-67L5-40C2-39 -2-39-5-40L-70-67C-74-69-74-72-70-74Z',
      c.plum,
      [path('M-66-71L0-44L66-71', { stroke: c.violet, width: 2.6 })],
    ),
    rod('M0-74C30-76 56-70 64-52C68-44 70-36 74-30', c.gold, 3.4),
    solid(oval(0, -74, 6.4, 4.6), c.gold, [], 0.6),
    place(
      [
        solid('M-7 0H7L12 26C4 30-4 30-12 26Z', c.gold, [line('M-3 6L-5 30M3 6L5 30', c.honey, 1.4)]),
        solid(oval(0, 0, 6.4), c.honey),
      ],
      {
        x: 75,
        y: -28,
        turn: -24,
      },
    ),
  ]);
