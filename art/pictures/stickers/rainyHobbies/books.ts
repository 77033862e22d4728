import {
  blob,
  book,
  box,
  colour as c,
  face,
  group,
  line,
  oval,
  path,
  place,
  rod,
  solid,
} from '../../../model/pieces.ts';
export const halfReadBook = () =>
  group([
    place(book('shut', { fill: c.rose }), { scale: 1.16 }),
    solid('M2 0H24V34L13 24L2 34Z', c.gold, [path('M-10 8H40', { stroke: c.honey, width: 4 })]),
    face({ eyes: 'droopy', mouth: 'smile', cheeks: '#FFB0BC' }, { x: 9, y: -56, scale: 0.92 }),
  ]);

export const towerOfBooks = () => {
  const tomes = [
    [c.honey, 8, -38, 1.1, 2],
    [c.slate, -7, -59, 1.14, -4],
    [c.rose, 6, -80, 1, 5],
    [c.lilac, -5, -99, 1.04, -6],
    [c.gold, 4, -119, 0.86, 4],
  ] as const;
  return group([
    solid(box(-60, -40, 118, 40, 11), c.violet, [
      path('M-80-30H80M-80-7H80', { stroke: c.lilac, width: 2.6 }),
    ]),
    face({ eyes: 'wide', mouth: 'cat', cheeks: c.rose }, { y: -25, scale: 0.68 }),
    ...tomes.map(([fill, x, y, scale, turn]) => place(book('lying', { fill }), { x, y, scale, turn })),
    place(
      [
        solid(blob([-12, -4], [-8, -22], [6, -30], [14, -14], [8, -2]), c.cocoa),
        solid('M-2-5C2-14 4-24 8-30C24-32 46-22 44-5Z', c.mint),
        solid(box(-42, -9, 88, 11, 5.5), c.cream),
        solid(oval(27, -27, 8), c.rose),
      ],
      { x: 3, y: -137, turn: 5 },
    ),
  ]);
};

/** Nobody is asleep under there. */
export const oneMoreChapter = () =>
  group([
    solid('M-62 14L0-74L62 14Z', c.gold, [path('M-70 20L0-46L70 20Z', { fill: '#FFE9A8' })]),
    face({ eyes: 'star', mouth: 'gasp', cheeks: c.rose }, { y: -14, scale: 0.78 }),
    solid('M-82 4L-12-90C-6-97 6-97 12-90L82 4L66 14L0-72L-66 14Z', c.milk, [
      line('M-72 6L-2-86M72 6L2-86', c.biscuit, 1.2),
    ]),
    solid('M-92-4L-14-102C-6-112 6-112 14-102L92-4C95 1 90 8 83 8L0-92L-83 8C-90 8-95 1-92-4Z', c.violet),
    place(
      [
        rod('M0 0H34', c.slate, 13),
        solid('M2-8L-14-15V15L2 8Z', c.rose),
        solid(oval(-15, 0, 5, 15), c.cream),
      ],
      { x: 46, y: 12, turn: 6 },
    ),
  ]);
