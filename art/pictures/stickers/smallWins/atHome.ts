import {
  alive,
  box,
  cloth,
  colour as c,
  container,
  face,
  gleam,
  group,
  ink,
  line,
  medal,
  oval,
  pair,
  path,
  pattern,
  place,
  rod,
  sign,
  solid,
  tube,
  vessel,
  blob,
  animal,
} from '../../../model/pieces.ts';
import { rubberDuck } from './rubberDuck.ts';

export const madeTheBed = () =>
  group([
    pair(solid(box(38, -16, 14, 18, 5), c.wood)),
    solid('M-54-10V-78C-54-96-30-104 0-104C30-104 54-96 54-78V-10Z', c.wood),
    place(cloth('pillow', { fill: c.milk }), { y: -46, scale: 0.82 }),
    medal({ y: -76, scale: 0.86 }),
    alive(
      solid(box(-58, -58, 116, 52, 13), c.lilac, [
        path('M-70-70H70V-46H-70Z', { fill: c.milk }),
        path('M-70-14H70', { stroke: c.violet, width: 4 }),
      ]),
      { mood: 'content', at: { y: -34, scale: 0.9 } },
    ),
  ]);

export const tookAShower = () =>
  group([
    rod('M48 0V-118C48-142 0-142 0-122', c.mist, 6),
    solid('M-34-104C-34-124 34-124 34-104Z', c.lilac),
    solid(box(-38, -108, 76, 10, 5), c.violet),
    ...[-26, 0, 24].map((x, i) => place(sign('drops'), { x, y: i % 2 ? -87 : -90, scale: 0.9 })),
    place(rubberDuck({ eyes: 'happy', cheeks: c.rose }), { x: -4, scale: 0.86 }),
    medal({ x: -12, y: -17, scale: 0.72 }),
  ]);

export const emptyInbox = () =>
  group([
    rod('M0-30V26', c.wood, 14),
    rod('M50-52V-92', c.slate, 4),
    solid(box(48, -100, 25, 17, 4), c.gold),
    solid('M-46-40V-78A46 46 0 0 1 46-78V-40Z', c.leaf),
    solid('M-35-40V-76A35 35 0 0 1 35-76V-40Z', c.night),
    line('M0-110V-88', c.lilac, 1.4),
    place(animal('spider', { mood: { eyes: 'shut', mouth: 'smile' } }), { y: -54, scale: 0.42 }),
    alive(solid(box(-48, -48, 96, 42, 14), c.mint), {
      mood: { eyes: 'happy', mouth: 'gasp', cheeks: c.rose },
      at: { y: -34, scale: 0.96 },
    }),
    medal({ y: 8, scale: 0.86 }),
  ]);

export const sinkIsEmpty = () => {
  const plate = (x: number, y: number, r: number, fill: string) =>
    group([
      solid(oval(x, y, r), fill),
      path(oval(x, y, r * 0.72), { fill: c.milk, stroke: ink, inkScale: 0.7, opacity: 0.75 }),
    ]);
  return group([
    plate(-36, -58, 34, c.lilac),
    plate(36, -58, 34, c.mint),
    plate(0, -50, 43, c.gold),
    face('happy', { y: -58, scale: 0.74 }),
    gleam('M-33-64C-30-74-24-81-16-85'),
    rod('M-50-30V-4M-24-24V-4M24-24V-4M50-30V-4', c.slate, 3.4),
    solid(box(-66, -10, 132, 14, 7), c.slate),
    medal({ y: -8, scale: 0.86 }),
    place(sign('bubbles'), { x: 44, y: -101, scale: 1.6 }),
  ]);
};

export const eightHours = () =>
  group([
    place(cloth('pillow', { fill: c.cream }), { y: -32, scale: 1.12 }),
    pair(solid(oval(25, -86, 17, 14), c.honey)),
    solid(box(-5, -98, 10, 14, 4), c.honey),
    solid(oval(0, -48, 42, 41), c.gold, [path(oval(0, -48, 34, 33), { fill: c.milk })]),
    face({ eyes: 'shut', mouth: 'gasp', cheeks: c.rose }, { y: -60, scale: 0.84 }),
    solid(
      blob([-56, -30], [-28, -37], [0, -34], [28, -37], [56, -30], [60, 0], [30, 4], [-30, 4], [-60, 0]),
      c.lilac,
      [...pattern('checks', c.violet)],
    ),
    medal({ y: -18, scale: 0.8 }),
  ]);

export const cookedAtHome = () =>
  group([
    alive(vessel('pot', { fill: c.leaf, lid: c.mint }), {
      mood: 'proud',
      arms: ['hip', 'up'],
      legs: 'stand',
      at: { y: -26, scale: 0.9 },
      prop: group([rod('M0 14V-26', c.slate, 4), solid('M-13-42H13C13-24-13-24-13-42Z', c.mist)]),
    }),
    place(
      [
        solid(
          blob(
            [-20, -8],
            [-34, -22],
            [-26, -38],
            [-10, -38],
            [0, -46],
            [12, -38],
            [27, -38],
            [34, -22],
            [20, -8],
          ),
          c.milk,
        ),
        solid(box(-23, -14, 46, 16, 5), c.milk),
        medal({ y: -8, scale: 0.66 }),
      ],
      { y: -88 },
    ),
  ]);

export const phoneAway = () =>
  group([
    container('drawer', {
      inside: group([
        solid(box(-29, -104, 58, 100, 11), c.night, [path(box(-23, -96, 46, 88, 6), { fill: c.sky })]),
        face({ eyes: 'shut', mouth: 'smile', cheeks: c.rose }, { y: -80, scale: 0.62 }),
        solid(blob([-40, -56], [-20, -61], [0, -58], [20, -61], [40, -56], [42, -20], [-42, -20]), c.lilac, [
          ...pattern('stars', c.gold),
        ]),
      ]),
    }),
    medal({ y: -17, scale: 0.78 }),
  ]);

export const deskIsClear = () =>
  group([
    solid(box(-54, -46, 16, 52, 5), c.wood),
    solid(box(38, -46, 16, 52, 5), c.wood),
    solid(
      tube(
        [
          [-36, -68],
          [-42, -84],
          [-52, -96],
        ],
        [8, 16, 0],
      ),
      c.leaf,
    ),
    solid(
      tube(
        [
          [-36, -68],
          [-34, -88],
          [-26, -106],
        ],
        [8, 16, 0],
      ),
      c.leaf,
    ),
    solid('M-50-76H-22L-26-54H-46Z', c.lilac),
    rod('M2-60H38', c.gold, 7),
    solid('M38-65L52-60L38-55Z', c.cream),
    rod('M0-60H4', c.rose, 7),
    place(sign('sparkles'), { x: 2, y: -82, scale: 1.5 }),
    place(sign('sparkles'), { x: 26, y: -88, scale: 2 }),
    place(sign('sparkles'), { x: 51, y: -80, scale: 1.4 }),
    alive(solid(box(-46, -50, 92, 40, 6), c.biscuit), { mood: 'calm', at: { y: -36, scale: 0.88 } }),
    solid(box(-62, -56, 124, 12, 6), c.wood),
    medal({ y: -6, scale: 0.82 }),
  ]);

export const foundMyKeys = () => {
  const key = (turn: number, fill: string) =>
    place(
      [
        rod('M0 8V46M0 44H10M0 34H8', fill, 6),
        solid(oval(0, 0, 14), fill),
        path(oval(0, -3, 4.6), { fill: c.violet, stroke: ink, inkScale: 0.8 }),
      ],
      { x: 26, y: -62, turn },
    );
  return group([
    solid(box(-60, -62, 110, 50, 16), c.plum),
    key(28, c.mist),
    key(-16, c.gold),
    place(
      alive(solid(box(-2, -36, 104, 36, 15), c.lilac), {
        mood: 'excited',
        at: { x: 50, y: -24, scale: 0.86 },
      }),
      {
        x: -52,
        y: -58,
        turn: -30,
      },
    ),
    solid(box(-54, -28, 108, 26, 9), c.violet),
    solid(box(-70, -56, 26, 60, 12), c.violet),
    solid(box(44, -56, 26, 60, 12), c.violet),
    medal({ y: -15, scale: 0.8 }),
    place(sign('sparkles'), { x: 56, y: -71, scale: 1.7 }),
  ]);
};
