import {
  alive,
  blob,
  box,
  candle,
  circle,
  colour as c,
  symmetricBlob,
  face,
  flame,
  group,
  ink,
  joined,
  line,
  oval,
  paperLantern,
  path,
  place,
  type Point,
  rod,
  sign,
  solid,
  tube,
} from '../../../model/pieces.ts';

const pointsOnRing = (count: number, distance: number, from = 0) =>
  Array.from({ length: count }, (_, i): Point => {
    const angle = ((i * 360) / count + from - 90) * (Math.PI / 180);
    return [Math.cos(angle) * distance, Math.sin(angle) * distance];
  });

export const midnightFireworks = () => {
  const burst = (fill: string, tips: string, count: number) =>
    group([
      ...pointsOnRing(count, 1).map(([x, y]) =>
        solid(
          tube(
            [
              [x * 27, y * 27],
              [x * 44, y * 44],
              [x * 60, y * 60],
            ],
            [0, 9, 13],
          ),
          fill,
          [],
          1,
        ),
      ),
      ...pointsOnRing(count, 39, 180 / count).map(([x, y]) => solid(oval(x, y, 5), tips, [], 0.8)),
      ...pointsOnRing(count, 76).map(([x, y]) => solid(oval(x, y, 4.6), tips, [], 0.8)),
      solid(oval(0, 0, 28), tips),
    ]);
  return group([
    rod('M-20 116C-6 106 0 94 2 76', c.violet, 4),
    place([burst(c.gold, c.rose, 9), face('content', { y: -4, scale: 0.7 })], { x: 56, y: 18, scale: 0.66 }),
    place([burst(c.rose, c.gold, 11), face('excited', { y: -4, scale: 0.74 })], {
      x: -26,
      y: -32,
      scale: 1.08,
    }),
    place(sign('sparkles', c.gold), { x: 3, y: 70, scale: 2.4 }),
  ]);
};

export const redLantern = () =>
  group([
    rod('M0-4V10', c.gold, 3.4),
    solid(oval(0, 12, 7, 6), c.gold),
    solid('M-6 16H6L11 50C6 54-6 54-11 50Z', c.rose, [line('M-3 18L-5 56M3 18L5 56M0 18V56', c.gold, 1.2)]),
    place(
      alive(paperLantern(), {
        mood: { eyes: 'happy', mouth: 'laugh', cheeks: '#E0607C' },
        at: { x: 0, y: -52, scale: 1 },
      }),
      { scale: 1.22, y: 4 },
    ),
  ]);

export const clayLamp = () =>
  group([
    flame({ x: 6, y: -38, scale: 1.9 }, c.rose),
    alive(
      solid(
        'M-60-46C-30-34 30-34 66-54C70-58 76-54 74-48C64-14 34 2 2 2C-34 2-58-16-64-40C-65-45-64-48-60-46Z',
        c.wood,
        [
          path('M-70-50C-30-34 30-34 82-62V-46C34-20-34-20-70-36Z', { fill: c.plum }),
          ...[-52, -36, -19, -1, 17, 34, 50].map((x) =>
            circle(x, -36 + Math.abs(x + 4) * 0.05 - Math.max(0, x - 20) * 0.26 + (x < -30 ? -3 : 0), 3.4, {
              fill: c.gold,
            }),
          ),
        ],
      ),
      { mood: { eyes: 'shut', mouth: 'smile', cheeks: c.rose }, at: { x: 2, y: -17, scale: 0.78 } },
    ),
    solid(symmetricBlob([0, -3], [22, -4], [28, 4], [0, 8]), c.wood),
  ]);

export const crescentLantern = () => {
  const glass = (outline: string, fill: string) => path(outline, { fill, stroke: ink });
  return group([
    solid(
      blob(
        [10, -158],
        [-9, -158],
        [-22, -146],
        [-24, -128],
        [-14, -114],
        [4, -110],
        [20, -118],
        [6, -120],
        [-6, -130],
        [-6, -146],
      ),
      c.gold,
    ),
    solid(symmetricBlob([0, -120], [6, -110], [14, -100], [32, -90], [40, -78], [0, -74]), c.plum, [
      path('M-60-84H60', { stroke: c.gold, width: 4 }),
    ]),
    solid('M-38-78H38L48-44L34-10H-34L-48-44Z', c.plum),
    glass('M-33-72L-19-72L-21-44L-18-16H-29L-41-44Z', c.rose),
    glass('M33-72L19-72L21-44L18-16H29L41-44Z', c.mint),
    glass('M-15-72H15L18-44L14-16H-14L-18-44Z', '#FFE9A8'),
    path(oval(0, -44, 25, 20), { fill: '#FFE9A8', stroke: ink }),
    face({ eyes: 'shut', mouth: 'smile', cheeks: c.rose }, { y: -47, scale: 0.64 }),
    solid(box(-41, -84, 82, 11, 5.5), c.gold),
    solid(box(-38, -14, 76, 11, 5.5), c.gold),
    solid(symmetricBlob([0, -4], [22, -4], [12, 6], [5, 12], [0, 19]), c.plum),
  ]);
};

export const nineCandles = () =>
  group([
    ...[14, 30, 46, 62].map((r) =>
      rod(`M${-r}-66C${-r} ${-66 + r * 1.05} ${r} ${-66 + r * 1.05} ${r}-66`, c.gold, 4.4),
    ),
    rod('M0-84V-8', c.gold, 6),
    ...[-62, -46, -30, -14, 14, 30, 46, 62].map((x) =>
      group([
        place(candle({ fill: c.blue, wide: 9, high: 26, drips: false }), { x, y: -70 }),
        solid(box(x - 7, -73, 14, 7, 3), c.gold),
      ]),
    ),
    place(candle({ fill: c.blue, wide: 11, high: 32, drips: false }), { y: -86 }),
    solid(box(-9, -89, 18, 8, 4), c.gold),
    solid(symmetricBlob([0, -10], [28, -8], [40, 2], [0, 5]), c.gold),
    solid(oval(0, -28, 24, 21), c.gold),
    face({ eyes: 'happy', mouth: 'smile', cheeks: c.rose }, { y: -31, scale: 0.66 }),
  ]);

export const glassBauble = () => {
  const needles = Array.from({ length: 9 }, (_, i) => {
    const [x, y] = [i * 15 - 62, -124 - Math.sin((i / 8) * Math.PI) * 10];
    const reach = i === 8 ? 34 : 27;
    return [-42, 42, ...(i === 8 ? [0] : [])].map((turn) => {
      const angle = ((turn + 4) * Math.PI) / 180;
      return {
        outline: tube(
          [
            [x, y],
            [x + (Math.cos(angle) * reach) / 2, y + (Math.sin(angle) * reach) / 2],
            [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach],
          ],
          [11, 10, 5],
        ),
        fill: turn < 0 ? c.leaf : '#58AF84',
      };
    });
  }).flat();
  return group([
    joined(needles, 1),
    path('M-66-124C-30-136 20-138 74-122', { stroke: c.wood, inkScale: 2.4 }),
    rod('M0-132V-98', c.gold, 2.6),
    solid(box(-11, -101, 22, 15, 4), c.gold),
    solid(oval(0, -44, 48), c.violet, [
      path('M-60-72C-30-60 30-60 60-72V-64C30-52-30-52-60-64Z', { fill: c.lilac }),
    ]),
    place(
      path('M-11-11L-2-13V-3H-11ZM1-13L10-12V-3H1ZM-11 0H-2V9L-10 8ZM1 0H10L9 9L1 10Z', { fill: c.milk }),
      { x: -25, y: -68, turn: -16 },
    ),
    face({ eyes: 'open', mouth: 'laugh', cheeks: c.rose }, { y: -34, scale: 0.98 }),
  ]);
};

export const marigoldArch = () => {
  const marigold = (x: number, y: number, fill: string, scale: number) =>
    place(
      [
        joined(
          pointsOnRing(10, 15).map(([px, py]) => ({ outline: oval(px, py, 6.6), fill })),
          0.8,
        ),
        solid(oval(0, 0, 13), fill),
        path('M-6-3C-3-8 3-8 6-3M-6 3C-3 8 3 8 6 3', { stroke: '#D97F3C', inkScale: 0.9 }),
      ],
      { x, y, scale },
    );
  const arch = Array.from({ length: 11 }, (_, i): Point => {
    const angle = Math.PI + (Math.PI * (i - 2)) / 6;
    if (i < 2 || i > 8) return [i < 2 ? -58 : 58, i % 10 ? -38 : -10];
    return [Math.cos(angle) * 58, Math.sin(angle) * 52 - 64];
  });
  return group([
    ...arch.map(([x, y], i) => marigold(x, y, i % 2 ? c.gold : c.honey, 0.98)),
    place(
      [
        joined(
          pointsOnRing(12, 27).map(([px, py]) => ({ outline: oval(px, py, 9), fill: c.honey })),
          0.8,
        ),
        solid(oval(0, 0, 25), c.gold),
        face({ eyes: 'shut', mouth: 'smile', cheeks: c.rose }, { y: -3, scale: 0.68 }),
      ],
      { y: -116 },
    ),
    ...[-1, 1].map((side) =>
      place(candle({ fill: c.rose, wide: 22, high: side > 0 ? 30 : 38 }), { x: side * 28, y: 8 }),
    ),
  ]);
};

export const paperWishes = () => {
  const wish = (x: number, y: number, high: number, fill: string, turn: number) =>
    place(
      [
        rod('M0-14V2', c.violet, 1.6),
        solid(box(-14, 0, 28, high, 5), fill),
        circle(0, 6, 2.4, { fill: c.milk }),
      ],
      { x, y, turn },
    );
  const bamboo = (x: number, y: number, turn: number, scale = 1) =>
    place(
      solid(blob([0, 0], [14, -8], [34, -7], [52, 0], [34, 7], [14, 8]), c.mint, [
        line('M6 0H36', c.leaf, 1),
      ]),
      {
        x,
        y,
        turn,
        scale,
      },
    );
  return group([
    bamboo(-60, -92, -156),
    bamboo(-40, -96, -108),
    bamboo(-4, -98, -70),
    bamboo(44, -95, -104),
    bamboo(56, -94, -42),
    bamboo(80, -88, 12, 0.8),
    wish(-66, -82, 66, c.rose, 7),
    wish(-36, -88, 84, c.gold, 3),
    wish(42, -88, 80, c.lilac, -3),
    wish(71, -82, 62, c.blush, -7),
    rod('M-84-86C-40-104 30-104 88-86', c.leaf, 8),
    line('M-50-100V-91M-2-104V-95M50-100V-91', ink, 1),
    place(
      [
        rod('M0-12V2', c.violet, 1.6),
        solid(box(-24, 0, 48, 104, 7), c.cream),
        face({ eyes: 'shut', mouth: 'smile', cheeks: c.rose }, { y: 58, scale: 0.68 }),
        place(sign('stars'), { y: 25, scale: 1.3 }),
      ],
      { x: 3, y: -90 },
    ),
  ]);
};
