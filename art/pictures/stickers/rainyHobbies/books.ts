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
  pattern,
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
        solid(
          blob([-26, -38], [4, -40], [9, -24], [30, -20], [46, -10], [44, 0], [-28, 0], [-30, -16]),
          c.mint,
          pattern('dots', c.leaf),
        ),
        solid(
          blob([-34, -44], [-12, -48], [10, -46], [15, -38], [8, -31], [-12, -32], [-32, -31], [-37, -38]),
          c.milk,
        ),
        solid(box(-32, -5, 80, 9, 4.5), c.rose),
      ],
      { x: 3, y: -137, turn: 5 },
    ),
  ]);
};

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
