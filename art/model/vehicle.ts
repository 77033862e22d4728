import { colour as c, gleam, ink, solid } from './palette.ts';
import { blob, box, circle, group, oval, path, place, type Shape } from './shapes.ts';

export const wheel = (x: number, r = 13, fill: string = c.night): Shape =>
  group([solid(oval(x, -r, r), fill), circle(x, -r, r * 0.42, { fill: c.mist })]);

type Kind = {
  outline: string;
  fill: string;
  wheels: number[];
  /** Left edge, top, width and height of each. */
  windows: [number, number, number, number][];
  stripe?: number;
};
/** From the side, driving to the left. */
const kinds = {
  car: {
    outline:
      'M-54-14V-30C-54-40-46-44-36-45L-24-66C-20-73-14-76-6-76H16C25-76 31-72 35-64L43-46C52-44 56-38 56-30V-14C56-10 53-8 49-8H-47C-51-8-54-10-54-14Z',
    fill: c.rose,
    wheels: [-29, 31],
    windows: [
      [-21, -66, 22, 21],
      [7, -66, 24, 21],
    ],
    stripe: -26,
  },
  van: {
    outline:
      'M-56-16V-42C-56-50-50-52-46-58L-38-76C-35-83-30-86-22-86H46C54-86 58-81 58-74V-16C58-11 55-8 50-8H-48C-53-8-56-11-56-16Z',
    fill: c.mint,
    wheels: [-30, 34],
    windows: [
      [-34, -74, 22, 24],
      [-4, -74, 50, 24],
    ],
    stripe: -36,
  },
  bus: {
    outline: box(-60, -84, 120, 76, 14),
    fill: c.gold,
    wheels: [-34, 34],
    windows: [
      [-51, -73, 22, 26],
      [-23, -73, 22, 26],
      [5, -73, 22, 26],
      [33, -73, 18, 26],
    ],
    stripe: -34,
  },
  train: {
    outline: 'M-62-18V-40C-62-66-50-82-28-82H52C58-82 62-78 62-72V-18C62-12 58-9 52-9H-52C-58-9-62-12-62-18Z',
    fill: c.leaf,
    wheels: [-40, -14, 14, 40],
    windows: [
      [-45, -70, 24, 25],
      [-12, -70, 24, 25],
      [21, -70, 24, 25],
    ],
    stripe: -34,
  },
} satisfies Record<string, Kind>;

type Look = {
  fill?: string;
  trim?: string;
  /** Who looks out of the windows, from the first on, each around the middle of its window. */
  inside?: Shape[];
};
export function vehicle(name: keyof typeof kinds, { fill, trim = c.cream, inside = [] }: Look = {}): Shape {
  const kind: Kind = kinds[name];
  const r = kind.wheels.length > 2 ? 9 : 13;
  return group([
    solid(kind.outline, fill ?? kind.fill, [
      ...(kind.stripe ? [path(`M-90 ${kind.stripe}H90V20H-90Z`, { fill: trim, opacity: 0.55 })] : []),
      ...kind.windows.flatMap(([x, y, w, h], i) => {
        const hole = box(x, y, w, h, 6);
        return [
          path(hole, { fill: c.sky, stroke: ink }),
          ...(inside[i]
            ? [
                group([place(inside[i], { x: x + w / 2, y: y + h / 2 })], { clip: hole }),
                path(hole, { stroke: ink }),
              ]
            : []),
        ];
      }),
    ]),
    ...kind.wheels.map((x) => wheel(x, r)),
  ]);
}

/** A hull that lies in the water from y = -8 down, with what stands in it from y = -34 up. */
export const boat = ({ fill = c.wood, inside }: { fill?: string; inside?: Shape } = {}): Shape =>
  group([
    ...(inside ? [place(inside, { y: -24 })] : []),
    solid('M-54-36C-30-30 30-30 54-36C56-18 44 0 28 0H-26C-42 0-56-18-54-36Z', fill, [
      path('M-70-30C-30-22 30-22 70-30', { stroke: c.biscuit, width: 5 }),
    ]),
  ]);
export const plane = (fill: string = c.milk, trim: string = c.rose): Shape =>
  group([
    solid(blob([40, -52], [48, -86], [62, -88], [64, -58], [58, -42]), trim),
    solid(
      blob(
        [-58, -34],
        [-48, -56],
        [-18, -64],
        [22, -60],
        [60, -54],
        [66, -46],
        [50, -28],
        [14, -12],
        [-26, -9],
        [-50, -18],
      ),
      fill,
      [path('M-80-20C-30-8 20-12 80-40V20H-80Z', { fill: trim })],
    ),
    ...[8, 25, 41].map((x) => solid(oval(x, -46 - x * 0.02, 4.8), c.sky)),
    solid(blob([6, -30], [28, -30], [50, -6], [48, 4], [34, 4], [8, -16]), trim),
    gleam('M-44-48C-38-54-32-56-26-57'),
  ]);
