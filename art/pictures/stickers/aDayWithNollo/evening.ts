import {
  blob,
  candle,
  colour as c,
  group,
  heart,
  oval,
  path,
  pattern,
  catPicture,
  place,
  rod,
  solid,
  vessel,
} from '../../../model/pieces.ts';

export const hungryAgain = () =>
  group([
    catPicture({
      pose: 'sit',
      expression: { eyes: 'wide', mouth: 'pout', brows: 'worried' },
      arms: [
        [
          [-16, -37],
          [-30, -32],
          [-44, -38],
        ],
        [
          [16, -37],
          [21, -30.5],
          [12, -24.5],
        ],
      ],
      outfit: [
        {
          hand: place([rod('M0 12V-26', c.gold, 4), solid(oval(0, -34, 8, 11), c.gold)], { turn: -10 }),
        },
      ],
    }),
    place(
      vessel('bowl', {
        fill: c.violet,
        pattern: [place(path(heart, { fill: c.cream }), { x: 0, y: -24, scale: 2, turn: 180 })],
      }),
      { x: -4, y: -106, scale: 0.64, turn: 174 },
    ),
  ]);

export const softGoodnight = () =>
  group([
    solid(
      blob(
        [-22, -40],
        [20, -42],
        [34, -28],
        [42, -12],
        [62, -7],
        [70, 3],
        [40, 6],
        [0, 4],
        [-26, -2],
        [-30, -20],
      ),
      c.violet,
      pattern('stars', c.gold),
    ),
    catPicture({
      expression: { eyes: 'droopy', mouth: 'smile', cheeks: c.rose },
      arms: [
        [
          [-15, -36],
          [-26, -28],
          [-36, -24],
        ],
        [
          [15, -36],
          [22, -30],
          [14, -24],
        ],
      ],
      tail: [
        [0, -20],
        [1, -20],
        [2, -20],
        [3, -20],
        [4, -20],
      ],
    }),
    solid(blob([24, -37], [16, -32], [12, -22], [20, -12], [34, -8], [38, -20], [34, -32]), c.violet, [
      ...pattern('stars', c.gold),
    ]),
    solid(oval(14, -24, 7.4, 6.6), c.cream),
    place(
      [
        candle({ fill: c.lilac, high: 26, wide: 18, drips: false }),
        solid(blob([-18, -5], [0, -3], [18, -5], [14, 4], [0, 6], [-14, 4]), c.gold),
      ],
      { x: -44, y: -26 },
    ),
    solid(oval(-38, -19, 7.6, 6.8), c.cream),
  ]);
