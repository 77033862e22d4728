import {
  alive,
  candle,
  circle,
  coats,
  colour as c,
  ellipse,
  face,
  group,
  icing,
  ink,
  joined,
  layers,
  line,
  oval,
  path,
  picture,
  place,
  type Point,
  sign,
  sky,
  solid,
  sprinkles,
  tube,
} from '../../../model/pieces.ts';

/** It doesn't tell what for. */
export const nollosWish = () =>
  group([
    solid(
      tube(
        [
          [-58, -76],
          [-78, -104],
          [-56, -134],
          [-12, -144],
          [30, -152],
          [62, -138],
        ],
        [5, 14, 24, 27, 20, 0],
      ),
      c.lilac,
      [line('M-66-104C-66-122-40-134-8-136M-50-118C-36-128-14-130 8-136', c.violet, 1.4)],
    ),
    place(
      picture({
        expression: { eyes: 'shut', mouth: 'gasp', cheeks: c.rose },
        head: { x: -7, turn: -9 },
        paws: 'chest',
      }),
      { x: 36, scale: 1.06 },
    ),
    ...([-78, -58, -38] as const).map((x, i) =>
      place(candle({ lit: false, drips: false, wide: 9, high: 22, fill: i % 2 ? c.gold : c.violet }), {
        x,
        y: -54,
      }),
    ),
    place(
      [
        layers([c.cream, c.rose, c.cream], 84),
        place(icing(88, c.blush, { drips: 4 }), { y: -45 }),
        sprinkles([-26, -50], [-8, -56], [12, -52], [28, -48]),
      ],
      { x: -58 },
    ),
    face({ eyes: 'wide', mouth: 'smile', cheeks: c.rose }, { x: -58, y: -21, scale: 0.74 }),
    solid('M-110-3H-6C-4 4-10 8-16 8H-100C-106 8-112 4-110-3Z', c.gold),
    line('M-13-66L-25-69M-12-76L-22-82M-9-86L-17-94', c.violet, 2.2),
    place(alive(sky.star(), { mood: 'happy', at: { x: 0, y: -41, scale: 0.8 } }), {
      x: 66,
      y: -116,
      scale: 0.52,
      turn: 10,
    }),
    ...(
      [
        [-70, -116, 1.6],
        [-36, -146, 2],
        [6, -158, 1.7],
        [28, -136, 1.3],
      ] as const
    ).map(([x, y, scale], i) => place(sign('stars'), { x, y, scale, turn: i * 18 })),
  ]);

const reaching = (fill: string, way: number, toes: string = fill) => {
  const spine: Point[] = [
    [0, 0],
    [0, -28],
    [0, -56],
  ];
  const turn = (way * Math.PI) / 180;
  return place(
    [
      joined([{ outline: tube(spine, [25, 24, 29]), fill, details: [circle(0, -62, 18, { fill: toes })] }]),
      line('M-5-70V-62M5-70V-62', ink, 0.9),
    ],
    { x: Math.cos(turn) * 121, y: Math.sin(turn) * 114, turn: way - 90 },
  );
};
export const everyonesTable = () => {
  const dishes = [
    [
      c.rose,
      [
        circle(-5, -3, 5, { fill: c.gold }),
        circle(5, -2, 5, { fill: c.gold }),
        circle(0, 6, 5, { fill: c.gold }),
      ],
    ],
    [c.mint, [path('M-9-4C-4-10 4 2 9-4M-9 3C-4-3 4 9 9 3', { stroke: c.cream, lines: 2 })]],
    [
      c.gold,
      [
        ellipse(0, 0, 9, 8, { fill: c.honey }),
        circle(-3, -2, 2, { fill: c.milk }),
        circle(4, 2, 2, { fill: c.milk }),
      ],
    ],
    [
      c.violet,
      [
        circle(-5, 2, 5.4, { fill: c.milk }),
        circle(6, 2, 5.4, { fill: c.milk }),
        circle(0, -6, 5.4, { fill: c.milk }),
      ],
    ],
    [c.honey, [path('M-8-6L8-6L0 9Z', { fill: c.cream, stroke: c.cocoa })]],
    [
      c.sky,
      [
        circle(-5, -4, 4, { fill: c.rose }),
        circle(5, -4, 4, { fill: c.plum }),
        circle(0, 5, 4, { fill: c.leaf }),
      ],
    ],
  ] as const;
  return group([
    solid(oval(0, 0, 92, 86), c.cream, [
      path(oval(0, 0, 84, 78), { stroke: c.rose, width: 7 }),
      path(oval(0, 0, 73, 67), { stroke: c.blush, lines: 1.2 }),
    ]),
    ...dishes.map(([fill, food], i) => {
      const way = ((i * 60 - 90) * Math.PI) / 180;
      return place(
        [
          solid(oval(0, 0, 20), fill),
          circle(0, 0, 14.4, { fill: fill === c.violet ? c.lilac : '#FFFDF9', opacity: 0.5 }),
          ...food,
        ],
        { x: Math.cos(way) * 51, y: Math.sin(way) * 47 },
      );
    }),
    face({ eyes: 'happy', mouth: 'laugh', cheeks: c.rose }, { y: -5, scale: 0.72 }),
    reaching(c.cream, -138),
    reaching(coats['friend-dora'].fur, -42),
    reaching(coats['friend-dav'].fur, 138, c.milk),
    reaching(coats.rududi.fur, 42),
  ]);
};
