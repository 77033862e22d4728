import { picture } from '../../model/cat.ts';
import type { Wear } from '../../model/outfits.ts';
import {
  blob,
  box,
  circle,
  colour as c,
  dots,
  evenBlob,
  group,
  ink,
  line,
  oval,
  pair,
  path,
  place,
  rod,
  solid,
  star,
  tube,
  type Point,
  type Shape,
} from '../../model/pieces.ts';

const crescent =
  'M8-28C-14-26-28-12-28 2C-28 18-10 28 10 26C20 25 27 20 30 14C18 17 2 12-2 0C-5-12 0-22 8-28Z';

export const rug = (): Shape =>
  solid(oval(0, -73, 110, 72), c.violet, [
    path(oval(0, -73, 99, 63), { fill: c.plum }),
    path(oval(0, -73, 90, 56), { stroke: c.lilac, width: 2 }),
    group([path(crescent, { fill: c.gold })], { at: { y: -73, squash: 0.2, scale: 1.1 } }),
    ...(
      [
        [44, -98, 1.3],
        [-52, -46, 1.2],
        [58, -58, 0.9],
        [-46, -100, 0.9],
      ] as const
    ).map(([x, y, scale]) => place(path(star, { fill: c.gold }), { x, y, scale })),
  ]);

const patch = (x: number, y: number, fill: string, turn: number) =>
  place(
    [path(box(-8, -8, 16, 16, 3), { fill }), path(box(-6, -6, 12, 12, 2), { stroke: c.cream, width: 1.2 })],
    { x, y, turn },
  );
/** Its headboard is a hat that has nodded off. */
export const bed = (): Shape =>
  group([
    solid(
      'M-50-58C-40-84-30-102-14-116C-2-127 18-128 34-120C41-116 38-108 31-109C24-110 20-108 23-102C32-90 42-74 50-58Z',
      c.plum,
      [path('M-60-72C-30-64 30-64 60-72V-84C30-76-30-76-60-84Z', { fill: c.gold })],
    ),
    solid(evenBlob([0, -70], [44, -68], [66, -62], [70, -54], [40, -50], [0, -48]), c.plum),
    pair(solid(blob([8, -54], [22, -63], [46, -63], [56, -54], [50, -42], [22, -41], [9, -46]), c.cream)),
    solid('M-69-8V-38C-69-50-61-54-49-54H49C61-54 69-50 69-38V-8Z', c.violet, [
      path('M-76-60H76V-42Q60-34 46-42T16-42T-16-42T-46-42T-76-42Z', { fill: c.lilac }),
      patch(-42, -24, c.honey, -8),
      patch(2, -22, c.lilac, 6),
      patch(44, -25, c.rose, -4),
    ]),
    solid(
      'M-72-4V-14C-72-20-68-22-62-21C-40-16 40-16 62-21C68-22 72-20 72-14V-4C72-1 70 0 67 0H57C54 0 53-1 52-4H-52C-53-1-54 0-57 0H-67C-70 0-72-1-72-4Z',
      c.cocoa,
    ),
  ]);

/** Somebody has thrown a sheet over the lamp, and it is still on. */
export const lamp = (): Shape =>
  group([
    rod('M0-50V-6', c.cocoa, 5),
    solid(evenBlob([0, -10], [16, -8], [23, -3], [18, 0], [0, 0]), c.cocoa),
    solid(
      'M-14-126C-6-131 6-131 14-126C24-116 28-92 34-62C37-50 38-42 36-36C31-30 26-40 20-35C14-29 8-40 0-34C-8-29-14-40-20-35C-26-30-31-39-36-36C-38-42-37-50-34-62C-28-92-24-116-14-126Z',
      c.milk,
      [
        path('M-13-116H13L25-70C27-64 24-62 20-62H-20C-24-62-27-64-25-70Z', { fill: '#FFE08C' }),
        line('M-26-62C-28-54-27-48-28-42M0-52V-42M26-62C28-54 27-48 28-42', '#E4DCEB', 1.2),
      ],
    ),
  ]);

const bat = (x: number, y: number, turn: number) =>
  place(
    solid(
      'M0-3C2-6 3-7 4-8C5-6 5-5 6-4C10-7 14-6 16-2C13-2 11 0 10 2C7 1 5 2 4 4C3 4 1 5 0 8C-1 5-3 4-4 4C-5 2-7 1-10 2C-11 0-13-2-16-2C-14-6-10-7-6-4C-5-5-5-6-4-8C-3-7-2-6 0-3Z',
      c.plum,
      [],
      0.8,
    ),
    { x, y, turn },
  );
const smallMoon = (x: number, y: number) =>
  place(solid('M3-8C-5-8-9-2-8 3C-6 9 3 10 8 5C2 5-2 1-1-3C-1-5 1-7 3-8Z', c.gold, [], 0.8), { x, y });
/** Nobody knows whose sock it is. */
export const garland = (): Shape =>
  group([
    path('M-48-34C-24-20 24-20 48-34', { stroke: ink }),
    bat(-36, -19, 8),
    smallMoon(-16, -13),
    place(
      solid(
        'M-4 0H5V9C5 11 11 11 11 15C11 18 5 19 1 18C-3 17-4 14-4 11Z',
        c.rose,
        [path('M-6 3H8M-6 8H8', { stroke: c.cream, width: 2 })],
        0.8,
      ),
      { x: 2, y: -24 },
    ),
    smallMoon(20, -13),
    bat(38, -19, -8),
  ]);

export const window = (): Shape => {
  const glass = oval(0, -30, 22);
  return group([
    solid(oval(0, -30, 29.5), c.cocoa),
    path(glass, { fill: c.night, stroke: ink }),
    group(
      [
        circle(5, -32, 13, { fill: '#FFF0C4' }),
        circle(1, -36, 2.4, { fill: c.biscuit }),
        circle(9, -29, 3, { fill: c.biscuit }),
        ...dots(c.milk, 1.1, [-13, -42], [-14, -22], [-7, -16]),
      ],
      { clip: glass },
    ),
    path('M0-52V-8M-22-30H22', { stroke: c.cocoa, width: 3.2 }),
  ]);
};

const hat: Wear = {
  head: group([
    solid(
      'M-24-22C-20-40-14-54-4-66C4-75 18-78 28-72C32-69 30-64 25-65C19-66 16-62 18-56C21-46 23-34 24-22Z',
      c.plum,
      [path('M-30-24C-10-18 10-18 30-24V-33C10-27-10-27-30-33Z', { fill: c.gold })],
    ),
    solid(evenBlob([0, -27], [22, -26], [38, -21], [37, -16], [20, -14], [0, -13.5]), c.plum),
  ]),
};
const tail: Point[] = [
  [8, -11],
  [27, -13],
  [42, -30],
  [53, -47],
  [59, -28],
];
/** It stirs its ink with the tail that will write with it. */
export const nollo = (): Shape =>
  group([
    picture({ pose: 'wave', expression: 'content', outfit: [hat], tail }),
    place(
      [
        solid(oval(0, -34, 21, 5), c.violet),
        group(
          [
            solid(
              tube(
                [
                  [0, -62],
                  [0, -44],
                  [0, -32],
                ],
                [10, 13, 8],
              ),
              c.violet,
            ),
          ],
          {},
        ),
        solid(evenBlob([0, -32], [19, -31], [25, -20], [20, -4], [0, 0]), c.night),
      ],
      { x: 59 },
    ),
  ]);
