import { sweaterOutline, type Outfit } from '../../../model/outfits.ts';
import {
  box,
  circle,
  colour as c,
  symmetricBlob,
  group,
  ink,
  line,
  pair,
  path,
  solid,
} from '../../../model/pieces.ts';

const trousers = symmetricBlob(
  [0, -29],
  [11.5, -29],
  [13.5, -22],
  [25, -20],
  [27.5, -11],
  [22.5, -2.4],
  [10, -1.2],
  [3.4, -3.4],
  [0, -6.6],
);

export const tops: Record<string, () => Outfit> = {
  'top-shirt-sailor': () => ({
    sleeves: c.milk,
    trunk: solid(sweaterOutline, c.milk, [
      path('M-32-19C-14-15 14-15 32-19M-32-13.500C-14-9.500 14-9.500 32-13.500', {
        stroke: c.blue,
        width: 2.6,
      }),
      path('M-19-50V-27L-3-23L0-26L3-23L19-27V-50Z', { fill: c.blue, stroke: ink }),
      path('M-8-50L0-27L8-50Z', { fill: c.milk, stroke: ink }),
    ]),
  }),
  'top-raincoat-yellow': () => ({
    sleeves: c.gold,
    trunk: solid('M-29-8C-29-24-22-38-15-47H15C22-38 29-24 29-8C14-4.500-14-4.500-29-8Z', c.gold, [
      line('M0-50V0', ink, 0.8),
      pair(path(box(7, -15.5, 14, 7, 2.4), { fill: c.honey })),
      pair(path('M0-50V-30L12-29L20-50Z', { fill: c.gold, stroke: ink })),
      circle(5, -24.5, 2.6, { fill: c.milk }),
      circle(5, -16.5, 2.6, { fill: c.milk }),
    ]),
  }),
  'top-dungarees-sky': () => ({
    trunk: group([
      pair(solid('M7-28L12-46H18L12.500-28Z', c.sky, [], 0.6)),
      solid(trousers, c.sky, [
        path('M-6-23H6V-17C6-14-6-14-6-17Z', { stroke: c.blue, inkScale: 1 }),
        line('M-28-12H-12M28-12H12', c.blue, 0),
        path('M9-11C12-14 16-12 16-9C19-8 18-4 15-5C13-2 8-4 10-7C7-8 7-10 9-11Z', { fill: c.violet }),
      ]),
      pair(circle(9.4, -27, 1.8, { fill: c.gold, stroke: ink, inkScale: 0.6 })),
    ]),
  }),
};
