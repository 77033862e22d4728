import {
  alive,
  blob,
  box,
  circle,
  colour as c,
  ellipse,
  symmetricBlob,
  face,
  group,
  ink,
  line,
  oval,
  path,
  place,
  rod,
  sign,
  solid,
  type Mood,
} from '../../../model/pieces.ts';
export const paintTubes = () => {
  const tubeOf = (fill: string, mood: Mood) =>
    group([
      solid(
        blob([0, 18], [8, 24], [4, 34], [-10, 34], [-16, 44], [-2, 52], [14, 48], [18, 36], [14, 20]),
        fill,
      ),
      solid(box(-9, -6, 18, 20, 3), c.slate),
      solid('M-13-4L-25-28V-90H25V-28L13-4Z', c.milk, [path('M-40-76H40V-14H-40Z', { fill })]),
      solid(box(-29, -100, 58, 14, 4), c.mist),
      face(mood, { y: -48, scale: 0.6 }),
    ]);
  return group([
    place(tubeOf(c.mint, 'happy'), { x: 62, y: -8, turn: -16 }),
    place(tubeOf(c.violet, 'silly'), { x: -62, y: -8, turn: 16 }),
    place(tubeOf(c.gold, 'playful'), { y: 6 }),
  ]);
};

const button = (fill: string, r: number, holes = 4) =>
  group([
    solid(oval(0, 0, r), fill, [path(oval(0, 0, r * 0.72), { stroke: c.plum, inkScale: 0.8, opacity: 0.5 })]),
    ...(holes === 4
      ? [
          [-1, -1],
          [1, -1],
          [-1, 1],
          [1, 1],
        ]
      : [
          [-1.2, 0],
          [1.2, 0],
        ]
    ).map(([x, y]) => circle(x * r * 0.24, y * r * 0.24, r * 0.13, { fill: ink })),
  ]);
export const sewingKit = () =>
  group([
    rod('M30-70C70-80 74-40 60-22C54-14 52-10 56 0', c.violet, 3),
    place(
      [
        solid(blob([0, -62], [7, -52], [5, -10], [0, 34], [-5, -10], [-7, -52]), c.mist),
        path(oval(0, -48, 2, 7), { fill: ink }),
      ],
      { x: 56, y: -42, turn: 14 },
    ),
    solid(box(-28, -86, 64, 72, 12), c.violet, [
      path('M-50-78L50-70M-50-22L50-14M-50-32L50-24', { stroke: c.lilac, inkScale: 1.4 }),
    ]),
    solid(box(-38, -104, 84, 20, 8), c.honey),
    solid(box(-38, -18, 84, 20, 8), c.honey),
    face({ eyes: 'open', mouth: 'smile', cheeks: c.rose }, { x: 4, y: -53, scale: 0.78 }),
    place(button(c.rose, 19), { x: -50, y: -4 }),
    place(button(c.slate, 15, 2), { x: -22, y: 12, turn: 24 }),
    place(button(c.mint, 13), { x: 12, y: 14, turn: 12 }),
  ]);

export const missingPiece = () => {
  const whole = 'M-25-50H25V-32A9 9 0 1 1 25-16V0H-25Z';
  const lone = 'M-30-60H-10A11 11 0 1 1 10-60H30V0H-30Z';
  return group([
    solid(box(-76, -120, 118, 118, 12), c.wood),
    path(box(-67, -111, 100, 100, 3), { fill: c.cocoa, stroke: ink }),
    solid(box(-17, -111, 50, 50), c.slate),
    path(oval(8, -59, 9), { fill: c.cocoa, stroke: ink }),
    path(box(-8, -60, 32, 14), { fill: c.cocoa }),
    place(solid(whole, c.lilac), { x: -42, y: -61 }),
    solid(box(-67, -61, 50, 50), c.violet),
    place(
      alive(solid(lone, c.honey), {
        mood: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose },
        at: { x: 0, y: -36, scale: 0.8 },
        arms: 'up',
        legs: 'walk',
      }),
      { x: 50, y: 16, turn: -10 },
    ),
  ]);
};

const paw = (x: number, y: number, scale = 1) =>
  place(
    [
      ellipse(0, 3, 5.6, 4.4, { fill: c.violet }),
      ...[-6.4, 0, 6.4].map((toe) => circle(toe, toe ? -3.4 : -6, 2.4, { fill: c.violet })),
    ],
    { x, y, scale },
  );
export const luckyDice = () =>
  group([
    line('M-64-70C-62-82-52-89-38-90M66-18C76-26 80-38 78-48', c.lilac, 3),
    place(
      [solid(box(-33, -66, 66, 66, 16), c.milk), paw(-16, -48), paw(16, -48), paw(-16, -15), paw(16, -15)],
      { x: 32, y: -42, turn: 18 },
    ),
    place(
      [
        solid(box(-38, -76, 76, 76, 18), c.honey),
        face({ eyes: 'star', mouth: 'laugh', cheeks: c.rose }, { y: -42, scale: 0.86 }),
      ],
      { x: -18, y: 6, turn: -14 },
    ),
  ]);

export const gameController = () =>
  group([
    rod('M0-76C0-96 22-88 22-104S0-116 4-126', c.slate, 4),
    solid(
      blob(
        [0, -80],
        [36, -84],
        [66, -70],
        [78, -34],
        [76, 0],
        [58, 8],
        [38, -10],
        [0, -14],
        [-38, -10],
        [-58, 8],
        [-76, 0],
        [-78, -34],
        [-66, -70],
        [-36, -84],
      ),
      c.lilac,
    ),
    solid(oval(-38, -48, 16), c.violet, [circle(-42, -52, 5, { fill: c.milk })]),
    ...(
      [
        [38, -60, c.rose],
        [50, -48, c.honey],
        [38, -36, c.mint],
        [26, -48, c.slate],
      ] as const
    ).map(([x, y, fill]) => solid(oval(x, y, 7), fill, [], 1)),
    path('M-9-38C-9-22 9-22 9-38Z', { fill: '#8E3F63', stroke: ink }),
    ...[-56, 56].map((x) => ellipse(x, -26, 7, 4.6, { fill: c.blush })),
  ]);

export const clayPot = () =>
  group([
    line('M-70-26C-82-18-76-6-62-2M70-26C82-18 76-6 62-2', c.lilac, 3),
    solid(box(-12, -6, 24, 28, 5), c.slate),
    solid(symmetricBlob([0, 16], [30, 18], [36, 26], [0, 30]), c.slate),
    solid(oval(0, -8, 62, 14), c.mist),
    solid(
      blob(
        [-30, -98],
        [-20, -82],
        [-42, -56],
        [-44, -30],
        [-30, -8],
        [26, -8],
        [44, -26],
        [46, -52],
        [26, -76],
        [36, -100],
      ),
      c.wood,
      [
        path('M-60-24C-20-18 20-20 60-28M-60-66C-20-62 20-66 60-72', {
          stroke: c.cocoa,
          inkScale: 1.2,
          opacity: 0.6,
        }),
        ellipse(36, -42, 5, 8, { fill: c.cocoa, opacity: 0.6, at: { turn: 0 } }),
      ],
    ),
    place(solid(oval(0, 0, 35, 10), c.cocoa), { x: 3, y: -99, turn: -4 }),
    face({ eyes: 'dizzy', mouth: 'smile', cheeks: c.rose }, { x: 0, y: -44, scale: 0.86 }),
    place(sign('drops'), { x: -45, y: -78, scale: 1.1 }),
  ]);
