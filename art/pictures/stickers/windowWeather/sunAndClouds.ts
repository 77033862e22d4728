import {
  alive,
  blob,
  circle,
  colour as c,
  ellipse,
  eyesOf,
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
  sign,
  sky,
  solid,
  tube,
} from '../../../model/pieces.ts';
import { puffy } from './puffy.ts';

export const helloSunshine = () =>
  alive(sky.sun(), { mood: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose }, at: { y: -49, scale: 0.96 } });

export const shySun = () =>
  group([
    place(sky.sun(), { x: 4, y: -22, scale: 1.2 }),
    face({ eyes: 'open', brows: 'worried', cheeks: c.rose }, { x: 4, y: -78, scale: 1.12 }),
    solid(puffy([-50, 0], [-60, -32], [-24, -50], [20, -52], [58, -34], [52, 0]), c.milk),
    ...[-27, 36].map((x) => solid(oval(x, -57, 9, 8), c.gold)),
  ]);

export const justACloud = () =>
  alive(solid(puffy([-38, 0], [-46, -32], [-20, -62], [22, -62], [46, -32], [38, 0]), c.milk), {
    mood: 'okay',
    at: { y: -34, scale: 1.06 },
  });

export const rainAgain = () =>
  group([
    ...[-38, -19, 0, 19, 38].map((x) => place(sign('drops'), { x, y: 12, scale: 1.32 })),
    alive(place(sky.cloud(c.mist), { scale: 1.08 }), {
      mood: { eyes: 'droopy', mouth: 'frown', cheeks: c.blush },
      at: { x: 0, y: -26, scale: 0.94 },
    }),
  ]);

export const drizzle = () => {
  const leg = (x: number, turn: number) =>
    place(solid('M0-22C3-6 6 8 5 15C3 22-3 22-5 15C-6 8-3-6 0-22Z', c.blue, [], 1), { x, y: 12, turn });
  return group([
    leg(-46, 20),
    leg(-18, -18),
    leg(18, 20),
    leg(46, -18),
    alive(
      solid(puffy([-54, 0], [-64, -24], [-34, -42], [4, -46], [40, -40], [64, -22], [54, 0]), '#DDEBFA'),
      {
        mood: { eyes: 'away', mouth: 'pout', cheeks: c.rose },
        at: { x: -4, y: -27, scale: 1.02 },
      },
    ),
  ]);
};

export const grumpyThunder = () =>
  group([
    place(sky.bolt(), { x: 6, y: 42, scale: 0.62, turn: 6 }),
    alive(
      solid(
        puffy([-42, 0], [-56, -20], [-48, -48], [-16, -62], [22, -66], [50, -46], [56, -18], [42, 0]),
        c.plum,
      ),
      { mood: { eyes: 'glare', mouth: 'grump', cheeks: c.rose }, at: { y: -34, scale: 1.04 } },
    ),
  ]);

export const windyDay = () => {
  const gust = (d: string) => rod(d, c.sky, 6);
  return group([
    gust('M-10-50H-44C-64-50-64-78-46-76C-32-74-34-60-45-62'),
    gust('M-10-34H-70'),
    gust('M-10-18H-48C-66-18-66 8-49 7C-36 6-37-7-47-6'),
    alive(
      solid(puffy([-12, 4], [-24, -40], [2, -74], [44, -76], [70, -40], [60, 4]), c.milk, [
        ellipse(-5, -25, 13, 11, { fill: c.blush }),
        ellipse(41, -25, 13, 11, { fill: c.blush }),
      ]),
      { mood: false },
    ),
    place(eyesOf({ eyes: 'squeeze' }), { x: 18, y: -46, scale: 1.08 }),
    solid(oval(17, -25, 6.4, 7.6), '#8E3F63', [], 0.5),
  ]);
};

export const lostInFog = () => {
  const band = (x: number, y: number, wide: number, thick: number, fill: string) =>
    solid(
      tube(
        [
          [x - wide, y + 3],
          [x - wide * 0.62, y - 4],
          [x - wide * 0.2, y + 3],
          [x + wide * 0.2, y - 3],
          [x + wide * 0.62, y + 4],
          [x + wide, y - 2],
        ],
        [thick * 0.7, thick, thick, thick, thick, thick * 0.7],
      ),
      fill,
    );
  return group([
    band(10, -76, 44, 22, c.mist),
    band(-6, -56, 62, 34, c.milk),
    place([eyesOf({ eyes: 'half' }), ...[-30, 30].map((x) => ellipse(x, 11, 6, 3.8, { fill: c.blush }))], {
      x: -5,
      y: -64,
      scale: 1.24,
    }),
    band(12, -32, 62, 24, c.sky),
    band(-10, -13, 46, 20, c.mist),
  ]);
};

const flake = (x: number, y: number, r: number) =>
  group([
    solid(oval(x, y, r), c.sky, [], 1),
    ...[0, 60, 120].map((turn) =>
      place(path(`M0-${r * 0.6}V${r * 0.6}`, { stroke: c.milk, inkScale: 1.5 }), { x, y, turn }),
    ),
  ]);
export const snowCloud = () => {
  const body = puffy([-38, 6], [-50, -26], [-28, -58], [14, -66], [50, -36], [38, 6]);
  const wrap = 'M-70-18C-40-6 40-6 70-20V-2C40 14-40 14-70 0Z';
  return group([
    flake(-28, 19, 10),
    flake(-2, 23, 11.4),
    flake(46, 20, 9),
    solid(blob([10, -2], [31, -2], [33, 16], [30, 33], [13, 32], [15, 14]), c.violet, [
      line('M8 24H36M18 27V38M25 27V38', c.lilac, 1.8),
    ]),
    alive(solid(body, c.milk), {
      mood: { eyes: 'shut', mouth: 'cat', cheeks: c.rose },
      at: { x: 0, y: -40, scale: 1 },
    }),
    group(
      [
        path(wrap, { fill: c.lilac, stroke: ink }),
        line('M-32-11L-34 8M-14-8V12M4-7V12M22-8L23 12M38-12L40 8', c.violet, 2),
      ],
      { clip: body },
    ),
    path(body, { stroke: ink }),
  ]);
};

export const heatWave = () => {
  const rays = Array.from({ length: 12 }, (_, i) => {
    const angle = ((i * 30 - 75) * Math.PI) / 180;
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    const limp = angle + Math.cos(angle) * 0.62;
    return {
      outline: tube(
        [
          [x * 32, y * 30 - 46],
          [x * 34 + Math.cos(limp) * 19, y * 32 - 46 + Math.sin(limp) * 19],
        ],
        [14, 9],
      ),
      fill: '#F48B5C',
    };
  });
  const fan = group([
    solid('M0 4L-38-26C-26-46 26-46 38-26Z', c.sky, [
      path('M0 4L-25-38M0 4L-9-44M0 4L9-44M0 4L25-38', { stroke: c.blue, inkScale: 1.4 }),
    ]),
    rod('M0 0V12', c.wood, 5),
  ]);
  return group([
    joined(rays, 0),
    solid(oval(0, -45, 38, 35), c.honey),
    face({ eyes: 'droopy', mouth: 'tongue', cheeks: c.rose }, { y: -46, scale: 1.02 }),
    place(sign('drops', c.sky), { x: -20, y: -69, scale: 1.2, turn: -12 }),
    place(fan, { x: 54, y: -6, turn: 30, scale: 0.9 }),
    solid(oval(49, 2, 8.4), c.honey),
  ]);
};

export const puddle = () =>
  group([
    solid(
      blob(
        [-66, -16],
        [-58, -38],
        [-30, -42],
        [-6, -54],
        [26, -50],
        [44, -36],
        [66, -28],
        [68, -8],
        [42, 2],
        [20, 12],
        [-12, 8],
        [-40, 10],
        [-60, 2],
      ),
      c.blue,
      [
        path(oval(0, -21, 52, 25), { stroke: c.sky, inkScale: 1.8 }),
        path(oval(0, -21, 40, 19), { fill: c.sky }),
      ],
    ),
    solid(oval(-64, 12, 8, 5.4), c.blue, [], 1),
    solid(oval(62, -42, 6, 4.2), c.blue, [], 1),
    face({ eyes: 'happy', mouth: 'laugh', cheeks: c.rose }, { y: -27, scale: 0.9 }),
    gleam('M-54-26C-52-31-46-34-40-35'),
  ]);

export const twoRainbows = () => {
  const bow = (from: number, to: number, fills: string[]) =>
    solid(
      `M${-from} 0A${from} ${from} 0 0 1 ${from} 0H${to}A${to} ${to} 0 0 0 ${-to} 0Z`,
      fills[0],
      fills.slice(1).map((fill, i) => circle(0, 0, from - ((i + 1) * (from - to)) / fills.length, { fill })),
    );
  return group([
    ...[-1, 1].flatMap((side) => [
      place(sign('drops'), { x: side * 64, y: 9, scale: 1.2 }),
      place(sign('drops'), { x: side * 48, y: 13, scale: 1 }),
      place(sign('drops'), { x: side * 31, y: 9, scale: 1.2 }),
    ]),
    bow(74, 53, [c.violet, c.sky, c.mint]),
    bow(51, 16, [c.rose, c.honey, c.gold]),
    face({ eyes: 'happy', mouth: 'cat', cheeks: c.rose }, { y: -37, scale: 0.66 }),
  ]);
};
