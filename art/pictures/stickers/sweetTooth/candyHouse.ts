import {
  bite,
  blob,
  box,
  circle,
  coats,
  colour as c,
  gleam,
  group,
  headPicture,
  ink,
  line,
  oval,
  path,
  paws,
  place,
  rod,
  solid,
  type Point,
} from '../../../model/pieces.ts';
import { joyTheChick } from '../../friends/small.ts';

const biscuit = '#D99A62';
const shutter = (side: number) =>
  place(
    [
      solid(box(0, -112, 27, 70, 5), c.milk, []),
      ...(
        [
          [4, -108, c.rose],
          [14.5, -108, c.gold],
          [4, -76, c.mint],
          [14.5, -76, c.lilac],
        ] as const
      ).map(([x, y, fill]) => path(box(x, y, 9, 30, 2.4), { fill })),
      gleam('M8-102V-92'),
    ],
    { x: side * 58, flip: side < 0 },
  );
const roundCandy = (x: number, y: number, fill: string, r = 7) =>
  group([solid(oval(x, y, r), fill, [], 1), circle(x - 2.2, y - 2.6, 1.7, { fill: c.milk })]);

export const candyHouseWindow = () => {
  const hole = box(-56, -112, 112, 76, 12);
  const wall: Point[] = [
    [-84, -140],
    [84, -140],
    [84, 0],
    [-84, 0],
  ];
  return group([
    bite(
      group([
        solid(`M${wall.map((point) => point.join(' ')).join('L')}Z`, biscuit, [
          line('M-100-14C-80-22-70-6-52-14S-20-22-4-14S30-6 46-14S80-22 100-14', c.milk, 2),
        ]),
      ]),
      [84, -8],
      18,
    ),
    path(hole, { stroke: ink, width: 10 }),
    path(hole, { fill: '#FFE9A8', stroke: c.milk, width: 6.4 }),
    group(
      [
        place(joyTheChick({ eyes: 'star', cheeks: c.rose }, { beak: 'open', wings: -40 }), {
          x: 35,
          y: -42,
          scale: 0.66,
        }),
      ],
      { clip: hole },
    ),
    shutter(-1),
    shutter(1),
    place(headPicture({ eyes: 'shut', mouth: 'smile', cheeks: c.rose }), {
      x: -16,
      y: -72,
      scale: 1.36,
      turn: -8,
    }),
    solid(
      blob(
        [-74, -44],
        [-60, -49],
        [60, -49],
        [74, -44],
        [74, -34],
        [66, -30],
        [60, -20],
        [52, -22],
        [48, -32],
        [30, -33],
        [24, -24],
        [14, -25],
        [8, -33],
        [-24, -33],
        [-30, -16],
        [-40, -16],
        [-44, -32],
        [-60, -32],
        [-70, -31],
      ),
      c.milk,
    ),
    path('M-18-57C-20-50-20-44-16-39C-12-34-5-36-5-43C-5-49-7-54-8-58Z', { fill: c.rose, stroke: ink }),
    line('M-13-54C-14-49-13-46-12-43', '#D35A78', 1),
    paws(10, coats.nollo, { x: -50, y: -47, scale: 0.9 }),
    roundCandy(32, -42, c.rose, 5),
    rod('M-84 0V-132', c.milk, 13),
    path('M-90-2L-78-14M-90-26L-78-38M-90-50L-78-62M-90-74L-78-86M-90-98L-78-110M-90-122L-78-134', {
      stroke: c.rose,
      width: 6.4,
    }),
    place(
      [
        rod('M30-186V-214', c.milk, 6),
        solid(oval(30, -226, 21), c.rose, [
          path(
            'M30-226C30-233 40-233 40-225C40-213 22-212 20-226C19-243 44-246 48-228C51-207 18-202 12-222',
            {
              stroke: c.milk,
              width: 4,
            },
          ),
        ]),
      ],
      { y: 17 },
    ),
    solid(
      'M-98-136L-42-186C-36-191-28-192-20-192H92C100-192 104-188 104-180V-138C104-128 92-126 90-136C88-124 72-124 70-136C68-116 50-116 48-136C46-126 30-126 28-136C26-112 8-112 6-136C4-126-12-126-14-136C-16-122-34-122-36-136C-38-126-54-126-56-136C-58-118-76-118-78-134C-82-126-104-126-98-136Z',
      c.milk,
      [path('M-60-200H120V-158H-84Z', { fill: c.blush })],
    ),
    roundCandy(-50, -158, c.gold),
    roundCandy(-22, -158, c.mint),
    roundCandy(6, -158, c.rose),
    roundCandy(34, -158, c.gold),
    roundCandy(62, -158, c.violet),
    roundCandy(88, -158, c.mint),
  ]);
};
