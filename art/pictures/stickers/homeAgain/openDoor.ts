import {
  blob,
  circle,
  colour as c,
  group,
  ink,
  lantern,
  oval,
  path,
  catPicture,
  place,
  rod,
  sky,
  solid,
  star,
} from '../../../model/pieces.ts';

export const openDoor = () => {
  const light = '#FFE9A8';
  const slipper = (x: number, turn: number) =>
    place(
      [
        solid(blob([-10, 2], [-11, -14], [-8, -27], [0, -30], [8, -27], [11, -14], [10, 2], [0, 5]), c.rose),
        path('M-7-20C-6-28 6-28 7-20C4-16-4-16-7-20Z', { fill: c.cream, stroke: ink }),
        circle(0, -7, 3.6, { fill: c.milk }),
      ],
      { x, y: 24, turn },
    );
  const twinkle = (x: number, y: number, scale: number) =>
    place(path(star, { fill: c.gold }), { x, y, scale });
  return group([
    solid(
      blob(
        [-92, 0],
        [-96, -60],
        [-88, -118],
        [-54, -156],
        [0, -168],
        [54, -156],
        [88, -118],
        [96, -60],
        [92, 0],
      ),
      c.night,
      [
        twinkle(-74, -112, 1.1),
        twinkle(-48, -141, 0.8),
        twinkle(-82, -66, 0.8),
        twinkle(80, -70, 0.9),
        twinkle(20, -152, 0.8),
      ],
    ),
    place(sky.moon(), { x: 70, y: -118, scale: 0.46 }),
    solid(blob([-50, -2], [50, -2], [78, 26], [60, 36], [-60, 36], [-78, 26]), c.gold),
    solid('M-50 2V-88A50 50 0 0 1 50-88V2Z', c.wood),
    path('M-39 2V-86A39 39 0 0 1 39-86V2Z', { fill: light, stroke: ink }),
    solid('M39 2V-90L70-102C74-103 76-101 76-97V12C76 16 73 17 70 15Z', c.violet, [
      path('M48-78L67-84V-50L48-48ZM48-36L67-37V-4L48-8Z', { fill: c.plum }),
    ]),
    solid(oval(46, -42, 3.4), c.gold, [], 0.5),
    catPicture({
      pose: 'wave',
      expression: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose },
    }),
    rod('M-66-98H-50', c.wood, 4),
    place(lantern(c.violet), { x: -66, y: -54, scale: 0.42 }),
    slipper(-47, -10),
    slipper(-23, 4),
  ]);
};
