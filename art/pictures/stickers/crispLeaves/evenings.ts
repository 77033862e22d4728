import {
  blob,
  box,
  circle,
  colour as c,
  ellipse,
  evenBlob,
  face,
  flame,
  group,
  joined,
  leaf,
  type Mood,
  oval,
  paperLantern,
  path,
  picture,
  place,
  rod,
  solid,
  star,
  tube,
  wheel,
} from '../../../model/pieces.ts';

export const leafPileDive = () => {
  const fills = [c.honey, c.gold, c.rose, c.wood];
  const heap = Array.from({ length: 26 }, (_, i): [number, number] => [
    ((i * 41) % 130) - 65,
    -((i * 17) % 46),
  ]);
  return group([
    joined([
      {
        outline: tube(
          [
            [20, -34],
            [34, -62],
            [28, -84],
            [42, -108],
          ],
          [12, 13, 18, 0],
        ),
        fill: c.cream,
        details: [circle(40, -106, 25, { fill: c.violet })],
      },
    ]),
    ...[-20, 4].map((x, i) =>
      place(
        solid(
          tube(
            [
              [0, 8],
              [0, -20],
              [0, -34],
            ],
            [19, 19, 21],
          ),
          c.cream,
          [
            ellipse(0, -34, 5, 4, { fill: c.blush }),
            ...[-6, 0, 6].map((dx) => circle(dx, dx ? -41 : -43, 2, { fill: c.blush })),
          ],
        ),
        { x, y: -42, turn: i ? 9 : -14 },
      ),
    ),
    solid(
      blob([-78, -2], [-62, -24], [-36, -44], [0, -54], [36, -46], [62, -26], [78, -2], [40, 4], [-40, 4]),
      c.honey,
    ),
    ...heap
      .filter(([x, y]) => Math.abs(x) < 68 + y)
      .map(([x, y], i) => leaf(fills[i % 4], { x, y: y - 2, turn: i * 67, scale: 0.84 })),
    place(leaf(c.gold), { x: -58, y: -66, turn: -30 }),
    place(leaf(c.rose), { x: 52, y: -74, turn: 40 }),
  ]);
};

const ghost = (mood: Mood) =>
  group([
    solid(
      blob(
        [0, 0],
        [24, 5],
        [34, 26],
        [36, 56],
        [42, 84],
        [30, 90],
        [22, 81],
        [10, 90],
        [0, 82],
        [-11, 90],
        [-22, 81],
        [-31, 90],
        [-42, 84],
        [-36, 56],
        [-34, 26],
        [-24, 5],
      ),
      c.milk,
      [ellipse(0, 92, 50, 12, { fill: c.lilac })],
    ),
    solid(
      tube(
        [
          [-34, 46],
          [-46, 42],
          [-54, 30],
        ],
        [13, 14, 13],
      ),
      c.milk,
    ),
    solid(
      tube(
        [
          [34, 46],
          [46, 42],
          [54, 30],
        ],
        [13, 14, 13],
      ),
      c.milk,
    ),
    face(mood, { y: 34, scale: 0.84 }),
    ...[-19, 19].map((x) => solid(box(x - 4, -9, 8, 21, 3), c.honey)),
  ]);
export const ghostLaundry = () =>
  group([
    rod('M-112-8C-50 8 50 8 112-8', c.rose, 3.4),
    place(ghost('giddy'), { x: -53, y: 2, turn: 13 }),
    place(ghost('playful'), { x: 53, y: 2, turn: -11 }),
  ]);

/** Light falls through whatever is cut out of it. */
export const candlePumpkin = () => {
  const light = '#FFE27A';
  const cut = (d: string) => path(d, { fill: light, stroke: '#A8552F', lines: 1.5 });
  return group([
    solid(oval(0, -76, 38, 12), light),
    place(flame({ scale: 1.2 }), { x: -8, y: -70 }),
    joined([
      { outline: oval(-42, -40, 30, 38), fill: '#EE8B4A' },
      { outline: oval(42, -40, 30, 38), fill: '#EE8B4A' },
      { outline: 'M-36-74C-20-62 20-62 36-74C48-46 42-2 18 0H-18C-42-2-48-46-36-74Z', fill: c.honey },
    ]),
    cut('M-34-40L-21-58L-9-40C-16-35-27-35-34-40Z'),
    cut('M34-40L21-58L9-40C16-35 27-35 34-40Z'),
    cut(
      'M-44-29C-34-25-28-24-22-23L-16-15L-9-22H9L16-15L22-23C28-24 34-25 44-29C40-4 20-5 14-5L9-12L3-5H-14C-24-5-40-8-44-29Z',
    ),
    place(
      [
        solid(blob([-30, 0], [-22, -16], [0, -22], [22, -16], [30, 0], [10, 6], [-10, 6]), c.honey),
        solid(blob([-6, -18], [-4, -30], [-10, -38], [2, -40], [7, -30], [7, -18]), c.wood),
      ],
      { x: 32, y: -88, turn: 27 },
    ),
  ]);
};

const roasted = (x: number, y: number, turn: number) =>
  place(
    solid(
      evenBlob([0, -10], [8, -4], [8, 4], [0, 7]),
      '#8E5B4C',
      [path('M0-6V4', { stroke: c.gold, width: 2.6 })],
      0.8,
    ),
    { x, y, turn },
  );
export const nightMarketCart = () => {
  const awning =
    'M-72-130H72L88-100C88-88 72-86 66-96C62-84 44-84 40-96C34-84 16-84 13-96C8-84-8-84-13-96C-16-84-34-84-40-96C-44-84-62-84-66-96C-72-86-88-88-88-100Z';
  return group([
    solid(box(-66, -112, 132, 82, 4), '#4A4380', [
      ...(
        [
          [-48, -66],
          [50, -72],
          [-34, -82],
        ] as const
      ).map(([x, y]) => place(path(star, { fill: c.gold }), { x, y, scale: 0.8 })),
    ]),
    rod('M-66-112V-30M66-112V-30', c.wood, 6),
    place(picture({ character: 'friend-dora', expression: 'happy', paws: 'wave' }), {
      x: 4,
      y: -16,
      scale: 0.84,
    }),
    solid(box(-76, -48, 152, 42, 8), c.wood, [path('M-90-20H90', { stroke: c.honey, width: 6 })]),
    ...[-32, -22, -12, -27, -17, -22].map((x, i) =>
      roasted(x + 2, [-52, -53, -52, -59, -59, -65][i] ?? -52, i * 34 - 50),
    ),
    solid(box(-82, -50, 164, 10, 5), c.biscuit),
    solid(
      awning,
      c.cream,
      [-72, -20, 33, 86].map((x) =>
        path(`M${x * 0.8 - 11}-136L${x - 14}-80H${x + 13}L${x * 0.8 + 11}-136Z`, { fill: c.rose }),
      ),
    ),
    ...(
      [
        [-54, c.gold],
        [0, c.honey],
        [54, c.gold],
      ] as const
    ).map(([x, fill]) => place(paperLantern(fill, c.rose), { x, y: -84, scale: 0.3 })),
    wheel(-44, 17, c.cocoa),
    wheel(44, 17, c.cocoa),
  ]);
};
