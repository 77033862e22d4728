import {
  alive,
  blob,
  box,
  circle,
  colour as c,
  container,
  cloth,
  ellipse,
  face,
  gleam,
  group,
  ink,
  joined,
  lamp,
  line,
  oval,
  pair,
  path,
  place,
  rod,
  sky,
  solid,
  tube,
  type Shape,
} from '../../../model/pieces.ts';

export const comfyCouch = () =>
  group([
    pair(solid(box(38, -14, 13, 18, 5), c.wood)),
    solid(
      blob([-58, -30], [-56, -84], [-42, -98], [0, -92], [42, -98], [56, -84], [58, -30], [0, -20]),
      c.violet,
    ),
    face({ eyes: 'shut', mouth: 'cat', cheeks: false }, { y: -72, scale: 1.06 }),
    solid(
      blob([-56, -38], [-30, -36], [0, -25], [30, -36], [56, -38], [58, -8], [0, -4], [-58, -8]),
      c.lilac,
    ),
    ...[-1, 1].map((side) =>
      place(cloth('pillow', { fill: c.gold }), { x: side * 34, y: -34, scale: 0.38, turn: side * 12 }),
    ),
    pair(solid(box(46, -62, 27, 58, 13), c.violet)),
  ]);

export const toolbox = () =>
  group([
    place(
      [
        rod('M0 0V-62', c.wood, 8),
        solid(
          blob([-26, -76], [-12, -80], [18, -80], [22, -74], [22, -60], [-10, -60], [-22, -64], [-32, -58]),
          c.slate,
        ),
      ],
      { x: -24, y: -36, turn: -20 },
    ),
    place(
      [
        rod('M0 0V-56', c.mist, 9),
        joined([
          {
            outline: tube(
              [
                [0, -56],
                [-13, -66],
                [-10, -82],
              ],
              [12, 12, 8],
            ),
            fill: c.mist,
          },
          {
            outline: tube(
              [
                [0, -56],
                [13, -66],
                [10, -82],
              ],
              [12, 12, 8],
            ),
            fill: c.mist,
          },
        ]),
      ],
      { x: 22, y: -36, turn: 20 },
    ),
    line('M-66-100C-74-94-76-86-74-78M64-112C72-106 76-98 74-90', c.lilac, 2.2),
    rod('M-38-52C-38-76 38-76 38-52', c.violet, 6),
    alive(solid(box(-58, -48, 116, 50, 9), c.rose), {
      mood: { eyes: 'shut', mouth: 'cat' },
      at: { y: -24, scale: 0.96 },
    }),
    solid(box(-62, -56, 124, 15, 6), c.rose),
    pair(solid(box(30, -52, 12, 15, 3), c.gold)),
  ]);

export const movingBoxes = () => {
  const boxWithFace = (
    at: { x: number; y: number; scale: number; turn?: number },
    look: Parameters<typeof face>[0],
  ) => place([container('box'), face(look, { y: -26, scale: 0.86 })], at);
  return group([
    place(lamp({ stand: c.violet }), { x: -14, y: -122, scale: 0.56, turn: -6 }),
    boxWithFace({ x: -12, y: -74, scale: 0.74, turn: -3 }, { eyes: 'wide', mouth: 'laugh', cheeks: c.rose }),
    boxWithFace({ x: 52, y: 2, scale: 0.66, turn: 3 }, { eyes: 'squeeze', mouth: 'wobble', cheeks: c.rose }),
    boxWithFace({ x: -20, y: 0, scale: 1.14 }, { eyes: 'happy', mouth: 'cat', cheeks: c.rose }),
  ]);
};

export const welcomeMat = () => {
  const shoe = (turn: number): Shape =>
    place(
      [
        solid(
          blob([-17, -6], [-16, -36], [-13, -52], [0, -56], [13, -52], [16, -36], [17, -6], [0, 2]),
          c.violet,
        ),
        path(oval(0, -45, 9.4, 7), { fill: c.night, stroke: ink }),
        line('M-7-32L7-28M7-32L-7-28', c.cream, 1.5),
        face({ eyes: 'happy', mouth: 'smile', cheeks: c.rose }, { y: -17, scale: 0.44 }),
      ],
      { turn },
    );
  const bristles = (x: number) =>
    line(
      [-88, -79, -70, -61, -52, -43, -34, -25, -16, -7, 2, 11].map((y) => `M${x - 5} ${y}H${x + 5}`).join(''),
      c.wood,
      2.6,
    );
  return group([
    bristles(-72),
    bristles(72),
    solid(box(-70, -97, 140, 116, 9), c.wood, [
      path(box(-61, -88, 122, 98, 5), { stroke: c.biscuit, width: 4 }),
      ellipse(-34, -50, 15, 13, { fill: c.biscuit }),
      ...[
        [-53, -64],
        [-42, -76],
        [-26, -76],
        [-15, -64],
      ].map(([x = 0, y = 0]) => ellipse(x, y, 5.8, 7.4, { fill: c.biscuit })),
    ]),
    place(shoe(-6), { x: 16, y: -5, scale: 1.16 }),
    place(shoe(7), { x: 50, y: -3, scale: 1.16 }),
  ]);
};

export const drippingFaucet = () =>
  group([
    rod('M12-96V-116', c.mist, 7),
    solid(box(-16, -126, 56, 15, 7.5), c.gold),
    solid(box(56, -96, 14, 50, 6), c.slate),
    solid(
      tube(
        [
          [58, -72],
          [30, -78],
          [2, -84],
          [-24, -76],
          [-32, -48],
        ],
        [22, 25, 27, 24, 23],
      ),
      c.mist,
    ),
    gleam('M-20-86C-10-92 6-93 18-91'),
    place(alive(sky.drop(), { mood: { eyes: 'squeeze', mouth: 'grit', cheeks: c.rose }, arms: 'up' }), {
      x: -32,
      y: 30,
      scale: 0.84,
    }),
    solid(box(-48, -53, 32, 11, 5), c.slate),
  ]);

export const petFoodBowl = () =>
  group([
    joined(
      [
        [-34, -52, 13],
        [-18, -60, 14],
        [0, -66, 15],
        [18, -60, 14],
        [34, -52, 13],
        [-6, -54, 14],
        [12, -50, 13],
      ].map(([x = 0, y = 0, r = 0], i) => ({ outline: oval(x, y, r), fill: i % 2 ? c.wood : c.cocoa })),
      1.4,
    ),
    alive(solid('M-52-50H52L66-6C67 0 64 4 58 4H-58C-64 4-67 0-66-6Z', c.mint), {
      mood: { eyes: 'wide', mouth: 'tongue', cheeks: c.rose },
      at: { x: -17, y: -27, scale: 0.88 },
    }),
    solid(box(-56, -56, 112, 13, 6.5), c.mint),
    place(
      solid(
        blob([-17, 0], [-8, -8], [4, -8], [12, -2], [21, -8], [20, 0], [21, 8], [12, 2], [4, 8], [-8, 8]),
        c.violet,
        [circle(-9, -1.6, 1.8, { fill: c.milk })],
        0.8,
      ),
      { x: 37, y: -19, scale: 0.92 },
    ),
  ]);

export const dogLeash = () =>
  group([
    rod('M40-40C70-44 70-72 52-82C36-92 40-114 56-114C72-114 74-94 58-88', c.rose, 10),
    line('M82-122C88-114 90-106 88-96M32-124C26-116 26-108 28-100', c.lilac, 2.4),
    ...[0, 1, 2].map((i) => solid(box(i * 5 - 54, -18 - i * 17, 108 - i * 10, 19, 9.5), c.rose)),
    solid(box(-42, -68, 84, 17, 8), c.violet),
    ...[-30, 30].map((x) => circle(x, -59.6, 3, { fill: c.gold })),
    path(oval(0, -52, 6), { stroke: ink, width: 6 }),
    path(oval(0, -52, 6), { stroke: c.mist, width: 2.8 }),
    joined([
      ...[-31, 31].flatMap((x) => [-38, -18].map((y) => ({ outline: oval(x, y, 12.6), fill: c.gold }))),
      { outline: box(-31, -43, 62, 30, 8), fill: c.gold },
    ]),
    face({ eyes: 'happy', mouth: 'tongue', cheeks: c.rose }, { y: -33, scale: 0.82 }),
  ]);
