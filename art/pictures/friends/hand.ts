import { picture, type CatOptions } from '../../model/cat.ts';
import type { Coat } from '../../model/coats.ts';
import { colour as c, ink, joined } from '../../model/palette.ts';
import type { Arm } from '../../model/poses.ts';
import { circle, group, oval, path, type Point, type Shape } from '../../model/shapes.ts';

type Friend = { coat: Coat } & Omit<CatOptions, 'character'>;

/** A friend among its things. */
export const friend = ({ coat, ...options }: Friend, front: Shape[] = [], behind: Shape[] = []) =>
  group([...behind, picture({ character: coat, ...options }), ...front]);

export const line = (d: string, stroke: string = ink, lines = 1) => path(d, { stroke, lines });
/** A stick, a handle or a string: a coloured line within the ink one. */
export const rod = (d: string, fill: string, width = 3) =>
  group([path(d, { stroke: ink, width: width + 3.4 }), path(d, { stroke: fill, width })]);
export const dots = (fill: string, r: number, ...points: Point[]) =>
  points.map(([x, y]) => circle(x, y, r, { fill }));
export const both = ([shoulder, elbow, paw]: Arm): [Arm, Arm] => [
  [shoulder, elbow, paw],
  [
    [-shoulder[0], shoulder[1]],
    [-elbow[0], elbow[1]],
    [-paw[0], paw[1]],
  ],
];
export const cloud = (fill: string = c.milk) =>
  joined(
    [
      [-40, -12, 14],
      [-22, -20, 16],
      [2, -19, 19],
      [25, -20, 15],
      [41, -11, 13],
      [18, -8, 15],
      [-14, -8, 15],
    ].map(([x = 0, y = 0, r = 0]) => ({ outline: oval(x, y, r), fill })),
    0.8,
  );
