import {
  alive,
  animal,
  blob,
  box,
  circle,
  colour as c,
  symmetricBlob,
  group,
  headPicture,
  line,
  oval,
  path,
  pattern,
  catPicture,
  place,
  rod,
  sky,
  solid,
  vessel,
} from '../../../model/pieces.ts';

export const doctorStork = () =>
  group([
    place(animal('stork', { mood: 'content' }), { x: 14 }),
    place(
      [
        rod('M-25-4C-10-13 12-13 26-4', c.mint, 4.4),
        solid(oval(2, -13, 10), c.milk, [circle(2, -13, 4, { fill: c.sky })]),
      ],
      { x: -14, y: -130 },
    ),
    rod('M-26-86C-24-72-2-72 3-84M-13-75C-18-52-30-44-47-42', c.mint, 3.8),
    place(
      alive(
        solid(symmetricBlob([0, -64], [17, -57], [29, -34], [27, -13], [0, -2]), c.cream, [
          circle(-16, -48, 3.6, { fill: c.mint }),
          circle(13, -53, 3, { fill: c.mint }),
          circle(20, -8, 4, { fill: c.mint }),
        ]),
        { mood: { eyes: 'wide', mouth: 'smile', cheeks: c.rose }, at: { x: -2, y: -27, scale: 0.68 } },
      ),
      { x: -64, y: 1 },
    ),
    solid(oval(-47, -44, 8.4), c.milk, [circle(-47, -44, 4.4, { fill: c.rose })]),
    solid(blob([-98, -4], [-88, -10], [-64, -7], [-40, -10], [-30, -4], [-42, 6], [-84, 6]), c.wood, [
      line('M-88-4L-72-1M-62-2L-44-5M-76 3L-56 2', c.biscuit, 1.4),
    ]),
  ]);

export const dayTwoLioness = () =>
  group([
    solid(
      blob(
        [-70, -6],
        [-66, -20],
        [-30, -16],
        [20, -16],
        [66, -22],
        [74, -6],
        [68, 12],
        [20, 9],
        [-28, 9],
        [-64, 13],
      ),
      c.rose,
      pattern('dots', c.blush),
    ),
    place(animal('lioness', { lying: true, mood: { eyes: 'glare', mouth: 'grump', cheeks: c.blush } }), {
      y: -6,
    }),
    place(
      [
        solid(box(-32, -13, 64, 26, 4), c.cocoa, [
          path('M-16-20V20M0-20V20M-40 0H40', { stroke: '#8A5F56', width: 2 }),
        ]),
        solid('M0-15L5-11L10-15L15-11L20-15L36-15V15H20L15 11L10 15L5 11L0 15Z', c.mint),
      ],
      { x: -28, y: 3, turn: -4 },
    ),
    ...[-54, -14].map((x) =>
      solid(oval(x, -8, 11, 7), '#F7C873', [
        path(`M${x - 3}-6V-3M${x + 3}-6V-3`, { stroke: c.cocoa, inkScale: 0.8 }),
      ]),
    ),
  ]);

export const talkingItOut = () =>
  group([
    solid(blob([-86, -20], [-88, -60], [-76, -72], [-30, -70], [10, -72], [22, -58], [20, -20]), c.rose, [
      line('M-34-80V-20', c.blush, 1.4),
    ]),
    place(
      catPicture({
        character: 'rududi',
        pose: 'sit',
        expression: { eyes: 'open', mouth: 'gasp', brows: 'worried' },
        arms: [
          [
            [-16, -37],
            [-21, -30],
            [-12, -24],
          ],
          [
            [16, -36],
            [30, -32],
            [42, -40],
          ],
        ],
      }),
      { x: -36, y: -17 },
    ),
    solid(box(-92, -24, 116, 24, 9), c.rose, [path('M-34-30V10', { stroke: c.blush, width: 2.4 })]),
    solid(box(-100, -44, 22, 46, 11), c.rose),
    solid(blob([22, -16], [24, -62], [36, -76], [74, -76], [87, -62], [89, -16]), c.mint),
    place(
      alive(sky.cloud(c.mist), { mood: { eyes: 'teary', mouth: 'wobble', brows: 'worried', cheeks: false } }),
      { x: 55, y: -21, scale: 0.78 },
    ),
    solid(box(28, -22, 56, 22, 8), c.mint),
    solid(box(18, -36, 18, 38, 9), c.mint),
    solid(box(76, -36, 18, 38, 9), c.mint),
  ]);

const tissue = (x: number, y: number, turn = 0, scale = 1) =>
  place(
    solid(blob([-11, 3], [-12, -7], [-4, -10], [2, -13], [9, -8], [13, -2], [9, 8], [-2, 9]), c.milk, [
      line('M-5-3C-1-6 3-3 1 1M4-6L8-2', c.mist, 1),
    ]),
    { x, y, turn, scale },
  );
export const restIsMedicine = () =>
  group([
    solid(blob([-62, -10], [-64, -72], [-50, -94], [0, -100], [50, -94], [64, -72], [62, -10]), c.wood),
    solid(symmetricBlob([0, -74], [34, -78], [52, -70], [54, -50], [40, -38], [0, -36]), c.milk),
    place(
      headPicture({ eyes: 'droopy', mouth: 'wobble', cheeks: c.rose, signs: ['thermometer'] }, 'friend-zivi'),
      { x: -3, y: -58, scale: 1.08, turn: -5 },
    ),
    solid(
      blob(
        [-60, -34],
        [-30, -42],
        [0, -38],
        [30, -42],
        [60, -34],
        [70, -12],
        [66, 4],
        [0, 6],
        [-66, 4],
        [-70, -12],
      ),
      c.rose,
      [
        ...pattern('dots', c.blush),
        path('M-80-44C-40-32 40-32 80-44V-20C40-28-40-28-80-20Z', { fill: c.milk }),
      ],
    ),
    place(vessel('bowl', { fill: c.mint, filling: c.honey }), { x: 36, y: -8, scale: 0.5 }),
    line('M30-38C26-43 34-47 30-52M42-38C38-43 46-47 42-52', c.lilac, 2),
    ...[
      [-62, 2, 0],
      [-42, 4, 60],
      [-22, 4, 20],
      [-52, -12, 100],
      [-32, -11, 200],
      [-43, -26, 30],
    ].map(([x = 0, y = 0, turn]) => tissue(x, y, turn)),
  ]);
