import type { Drawings } from '../../machine/entry.ts';
import {
  blob,
  colour as c,
  container,
  group,
  joined,
  oval,
  path,
  paws,
  picture,
  place,
  sign,
  sky,
  solid,
  tube,
  type Point,
} from '../../model/pieces.ts';
import { oneBiteDonut } from '../firstStickers.ts';

const bigStretch = () => picture({ pose: 'stretch', expression: { eyes: 'shut', mouth: 'gasp' } });

const boxInspector = () =>
  group([
    place(
      container('box', {
        inside: place(picture({ pose: 'sit', expression: 'proud' }), { y: 12, scale: 1.2 }),
      }),
      { y: 0 },
    ),
    solid(
      blob(
        [-41, -46],
        [-20, -52],
        [20, -52],
        [41, -46],
        [46, -37],
        [30, -30],
        [0, -28],
        [-30, -30],
        [-46, -37],
      ),
      c.cream,
    ),
    paws(15, undefined, { y: -44 }),
  ]);

const inkGalaxy = () => {
  const swirl = (from: number, to: number, far: number, widths: number[], fill: string) => {
    const spine = Array.from({ length: 9 }, (_, i): Point => {
      const way = ((from + ((to - from) * i) / 8) * Math.PI) / 180;
      const r = far + i * 2.4;
      return [Math.cos(way) * r * 1.18, Math.sin(way) * r * 0.86 - 36];
    });
    return {
      outline: tube(
        spine,
        spine.map((_, i) => widths[Math.min(i, widths.length - 1)] ?? 0),
      ),
      fill,
    };
  };
  return group([
    joined([
      swirl(20, 210, 62, [30, 34, 34, 30, 26, 21, 16, 9, 0], c.violet),
      swirl(200, 390, 62, [30, 34, 34, 30, 26, 21, 16, 9, 0], c.violet),
      {
        outline: oval(0, -36, 76, 56),
        fill: '#4A3C80',
        details: [
          path('M-70-30C-50-86 40-90 60-44C70-8 10 10-30-2', { stroke: c.plum, width: 13 }),
          ...(
            [
              [-52, -58],
              [-20, -80],
              [54, -50],
              [30, -78],
              [-58, -22],
              [48, -8],
              [4, 10],
              [-28, 6],
            ] as const
          ).map(([x, y], i) => path(oval(x, y, i % 3 ? 1.8 : 2.8), { fill: c.gold })),
        ],
      },
    ]),
    place(picture({ pose: 'sleep', expression: { eyes: 'shut', mouth: 'smile' } }), {
      x: -5,
      y: -10,
      scale: 0.92,
      turn: -6,
    }),
    place(sky.star(), { x: -70, y: -70, scale: 0.24, turn: -12 }),
    place(sky.star(), { x: 72, y: -66, scale: 0.3, turn: 10 }),
    place(sign('sparkles'), { x: 62, y: 2 }),
  ]);
};

/** One day from waking to goodnight, lived by the cat itself. In cream, violet and gold. */
export const drawings: Drawings = {
  14: oneBiteDonut,
  16: bigStretch,
  33: boxInspector,
  40: inkGalaxy,
};
