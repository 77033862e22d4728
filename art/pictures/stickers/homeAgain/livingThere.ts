import {
  animal,
  blob,
  bite,
  box,
  circle,
  cloth,
  coats,
  colour as c,
  gleam,
  group,
  headPicture,
  joined,
  oval,
  path,
  paws,
  catPicture,
  place,
  rod,
  sign,
  solid,
  tube,
  vessel,
} from '../../../model/pieces.ts';

export const catOnLaundry = () =>
  group([
    place(cloth('folded', { fill: c.milk, trim: c.lilac }), { scale: 1.16 }),
    place(
      catPicture({
        character: 'skin-grey-tabby',
        pose: 'sleep',
        expression: { eyes: 'shut', mouth: 'cat', cheeks: c.rose },
      }),
      { x: -3, y: -66, scale: 1.04 },
    ),
  ]);

export const goldfishGuest = () => {
  const glass = 'M-38-104H38C60-92 68-72 66-50C64-20 44 2 18 4H-18C-44 2-64-20-66-50C-68-72-60-92-38-104Z';
  return group([
    solid(glass, '#E4F2FC', [path('M-80-78C-40-86-20-70 20-78C50-84 60-76 80-78V20H-80Z', { fill: c.sky })]),
    place(animal('fish', { mood: { eyes: 'shut', mouth: 'smile' } }), { x: 2, y: -2, scale: 0.7 }),
    place(solid('M-11-30H11L24 0C16 4-16 4-24 0Z', c.violet, [path('M-30-6H30V8H-30Z', { fill: c.gold })]), {
      x: -5,
      y: -55,
      turn: -6,
      scale: 1,
    }),
    gleam('M-54-62C-52-74-48-82-42-88'),
    solid(box(-44, -110, 88, 12, 6), c.lilac),
  ]);
};

export const puppyAndSlipper = () =>
  group([
    animal('puppy', {
      mood: { eyes: 'teary', mouth: 'flat', brows: 'worried', cheeks: c.rose },
      legs: 'sit',
    }),
    place(
      [
        bite(
          group([
            solid(
              blob([-42, 2], [-40, -12], [-14, -20], [14, -14], [40, -8], [44, 4], [20, 9], [-26, 9]),
              c.violet,
              [path('M-60 2H60V20H-60Z', { fill: c.wood })],
            ),
          ]),
          [40, -8],
          8,
        ),
        solid(oval(-24, -14, 7), c.gold),
      ],
      { x: 0, y: -33, turn: -4, scale: 0.68 },
    ),
  ]);

export const parrotOnPhone = () =>
  group([
    animal('parrot', { mood: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose }, arms: ['down', 'up'] }),
    place(
      [
        rod('M10-66V-88', c.violet, 5),
        solid(box(-17, -70, 34, 76, 11), c.violet, [path(box(-10, -62, 20, 16, 4), { fill: c.gold })]),
        ...[-36, -24, -12].flatMap((y) => [-8, 0, 8].map((x) => circle(x, y, 2.4, { fill: c.cream }))),
      ],
      { x: -34, y: -12, turn: -10, scale: 0.76 },
    ),
    solid(blob([-54, -26], [-40, -31], [-20, -27], [-16, -20], [-28, -15], [-48, -14]), '#58AF84'),
  ]);

export const bathDay = () => {
  const coat = coats.rududi;
  return group([
    vessel('tub', {
      fill: c.wood,
      filling: c.sky,
      inside: [
        solid(
          tube(
            [
              [0, 10],
              [0, -12],
              [0, -40],
            ],
            [40, 32, 30],
          ),
          coat.fur,
        ),
        place(headPicture({ eyes: 'glare', mouth: 'grump', cheeks: false, ears: 'back' }, 'rududi'), {
          y: -62,
          scale: 1.4,
        }),
        joined(
          [
            [-17, -88, 10],
            [-4, -96, 13],
            [12, -91, 11],
            [2, -107, 9],
          ].map(([x = 0, y = 0, r = 0]) => ({ outline: oval(x, y, r), fill: c.milk })),
          1.4,
        ),
        place(sign('drops'), { x: -43, y: -36, scale: 0.9 }),
        place(sign('drops'), { x: 44, y: -32, scale: 0.9 }),
      ],
    }),
    joined(
      [
        [-44, -46, 9],
        [-30, -50, 11],
        [34, -50, 11],
        [47, -46, 8],
      ].map(([x = 0, y = 0, r = 0]) => ({ outline: oval(x, y, r), fill: c.milk })),
      1.2,
    ),
    paws(15, coat, { y: -44 }),
  ]);
};
