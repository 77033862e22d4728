import {
  blob,
  box,
  colour as c,
  symmetricBlob,
  face,
  gleam,
  group,
  ink,
  joined,
  line,
  oval,
  path,
  place,
  rod,
  solid,
  tube,
} from '../../../model/pieces.ts';
import { swell } from './swell.ts';

export const oldAnchor = () =>
  group([
    path(oval(0, -118, 11), { stroke: ink, width: 12 }),
    path(oval(0, -118, 11), { stroke: c.slate, width: 8 }),
    joined([
      {
        outline: tube(
          [
            [-34, -88],
            [0, -90],
            [34, -88],
          ],
          15,
        ),
        fill: c.slate,
      },
      {
        outline: tube(
          [
            [0, -104],
            [0, -70],
            [0, -30],
          ],
          [18, 20, 26],
        ),
        fill: c.slate,
      },
      ...[-1, 1].flatMap((side) => [
        {
          outline: tube(
            [
              [0, -16],
              [side * 38, -18],
              [side * 58, -44],
              [side * 62, -58],
            ],
            [40, 30, 20, 10],
          ),
          fill: c.slate,
        },
        {
          outline: blob([side * 40, -50], [side * 62, -74], [side * 80, -44], [side * 62, -48]),
          fill: c.slate,
        },
      ]),
      { outline: symmetricBlob([0, -44], [22, -42], [36, -24], [26, -2], [0, 6]), fill: c.slate },
    ]),
    rod('M11-112C34-112 36-98 12-92C-16-84-18-72 2-68C18-64 18-56-8-52C-40-48-30-64-48-70', c.biscuit, 5.4),
    face({ eyes: 'shut', mouth: 'smile', cheeks: c.blush }, { y: -24, scale: 0.84 }),
    gleam('M-51-27C-54-31-56-36-57-40'),
  ]);

export const harborBuoy = () =>
  group([
    place(
      [
        rod('M-14-92V-114C-14-126 14-126 14-114V-92', c.slate, 4.4),
        solid(oval(0, -96, 4.4), c.honey),
        solid(symmetricBlob([0, -117], [7, -114], [9, -104], [13, -98], [0, -97]), c.gold),
        solid('M-18-92H18L40-12C30 4-30 4-40-12Z', c.rose, [
          path('M-60-76H60V-60H-60ZM-60-26H60V-10H-60Z', { fill: c.milk }),
        ]),
        solid(box(-22, -96, 44, 10, 5), c.rose),
        face({ eyes: 'happy', mouth: 'cat', cheeks: c.blush }, { y: -44, scale: 0.76 }),
        solid(blob([-56, -8], [0, -14], [56, -8], [50, 14], [-50, 14]), c.slate),
        gleam('M-23-66L-27-50'),
      ],
      { turn: 9 },
    ),
    place(swell(140), { y: 6 }),
  ]);

export const messageBottle = () =>
  group([
    place(
      [
        solid(box(-9, -126, 18, 20, 5), c.wood),
        solid(
          'M-13-114H13V-88C13-74 36-72 36-48V0C36 12 30 18 20 18H-20C-30 18-36 12-36 0V-48C-36-72-13-74-13-88Z',
          '#D6F2E6',
        ),
        place(
          [
            solid(box(-15, -38, 30, 74, 5), c.cream, [line('M-9-30H9M-9-23H5', c.biscuit, 1.4)]),
            solid(box(-18, -9, 36, 9, 4), c.rose),
          ],
          { x: 2, y: -68, turn: 6, scale: 0.7 },
        ),
        path(
          'M-13-114H13V-88C13-74 36-72 36-48V0C36 12 30 18 20 18H-20C-30 18-36 12-36 0V-48C-36-72-13-74-13-88Z',
          { fill: c.mint, opacity: 0.34 },
        ),
        solid(box(-16, -118, 32, 9, 4), c.mint),
        face({ eyes: 'wide', mouth: 'smile', cheeks: c.rose }, { y: -24, scale: 0.8, turn: -12 }),
        gleam('M-28-52V-28'),
      ],
      { x: -8, y: -14, turn: 22 },
    ),
    place(swell(140), { y: 0 }),
  ]);
