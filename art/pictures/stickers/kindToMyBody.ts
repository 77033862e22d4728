import type { Drawings } from '../../machine/entry.ts';
import {
  alive,
  around,
  blob,
  colour as c,
  ellipse,
  evenBlob,
  group,
  heart,
  ink,
  joined,
  oval,
  path,
  picture,
  place,
  rod,
  sky,
  solid,
  tube,
} from '../../model/pieces.ts';

const periodDay = () =>
  group([
    solid(
      blob(
        [-60, -8],
        [-44, -20],
        [-16, -17],
        [16, -17],
        [44, -20],
        [60, -8],
        [46, 5],
        [16, 3],
        [-16, 3],
        [-46, 5],
      ),
      c.milk,
      [path('M-44-8C-20-4 20-4 44-8', { stroke: c.blush, lines: 1.6 })],
    ),
    place(alive(sky.drop(c.rose), { mood: { eyes: 'half', mouth: 'slant', cheeks: c.blush }, arms: 'hug' }), {
      y: -9,
    }),
    place(solid('M-13 6L-15-7L-7-1L0-10L7-1L15-7L13 6Z', c.gold), { x: 4, y: -106, turn: 6 }),
  ]);

const breathingWhale = () =>
  around(
    alive(
      joined([
        {
          outline: tube(
            [
              [26, -64],
              [44, -84],
              [46, -100],
            ],
            [34, 20, 13],
          ),
          fill: c.blue,
        },
        {
          outline: blob(
            [46, -96],
            [34, -102],
            [24, -114],
            [36, -118],
            [46, -110],
            [58, -119],
            [70, -114],
            [60, -101],
          ),
          fill: c.blue,
        },
        {
          outline: tube(
            [
              [-42, -30],
              [-60, -24],
              [-66, -14],
            ],
            [16, 15, 9],
          ),
          fill: c.blue,
        },
        {
          outline: tube(
            [
              [42, -30],
              [60, -24],
              [66, -14],
            ],
            [16, 15, 9],
          ),
          fill: c.blue,
        },
        {
          outline: evenBlob([0, -88], [32, -83], [52, -58], [53, -32], [36, -6], [0, 0]),
          fill: c.blue,
          details: [
            ellipse(0, 2, 45, 36, { fill: c.milk }),
            path('M-24-22V4M-8-28V4M8-28V4M24-22V4', { stroke: c.sky, lines: 1.4 }),
          ],
        },
      ]),
      { mood: { eyes: 'shut', mouth: 'gasp' }, at: { x: 0, y: -54, scale: 0.98 } },
    ),
    'bubbles',
    4,
    { from: -168, to: -72, fill: c.mint },
  );

const nolloTheNurse = () =>
  group([
    place(
      [
        alive(sky.fullMoon(c.gold), {
          mood: { eyes: 'teary', mouth: 'smile' },
          at: { x: 0, y: -44, scale: 0.92 },
        }),
        group(
          [
            path('M-60-78L40-96M-60-66L30-90', { stroke: ink, width: 15 }),
            path('M-60-78L40-96M-60-66L30-90', { stroke: c.milk, width: 11.6 }),
            path('M-60-8L60-12', { stroke: ink, width: 17 }),
            path('M-60-8L60-12', { stroke: c.milk, width: 13.6 }),
          ],
          { clip: oval(0, -44, 43) },
        ),
        path(oval(0, -44, 43), { stroke: ink }),
      ],
      { x: -54, scale: 1.04 },
    ),
    rod('M-16-12C4-2 12-22 26-28', c.milk, 8),
    place(picture({ paws: 'wave', expression: 'content' }), { x: 46 }),
    place(
      [
        solid('M-20 4L-24-14C-10-22 10-22 24-14L20 4C8 0-8 0-20 4Z', c.milk),
        place(path(heart, { fill: c.rose }), { y: -8, scale: 1.1 }),
      ],
      { x: 44, y: -90 },
    ),
  ]);

/** Period, pills, pain and getting better. In rose, milk, mint and cream. */
export const drawings: Drawings = {
  5002: periodDay,
  5018: breathingWhale,
  5019: nolloTheNurse,
};
