import {
  blob,
  colour as c,
  group,
  headPicture,
  ink,
  lantern,
  line,
  oval,
  path,
  paws,
  coats,
  catPicture,
  place,
  rod,
  solid,
  star,
  tube,
} from '../../../model/pieces.ts';
import { puffy } from '../windowWeather/puffy.ts';

const night = '#453B78';
const litStar = (x: number, y: number, scale: number, turn = 0) =>
  place(path(star, { fill: c.gold }), { x, y, scale, turn });

export const dottingTheStars = () =>
  group([
    solid(
      puffy([-62, -28], [-90, -58], [-76, -104], [-30, -130], [32, -132], [80, -106], [92, -60], [66, -26]),
      night,
      [
        line('M-72-70L-58-98L-28-112M52-112L74-72', c.violet, 1.4),
        litStar(-72, -70, 1.6, 8),
        litStar(-58, -98, 2, -12),
        litStar(-26, -114, 1.6, 20),
        litStar(75, -70, 1.7, 10),
        litStar(-60, -44, 1.2, 30),
        place(path(star, { stroke: c.lilac, inkScale: 1.2 }), { x: 10, y: -120, scale: 1.5 }),
        place(path(star, { stroke: c.lilac, inkScale: 1.2 }), { x: 67, y: -42, scale: 1.3, turn: 14 }),
      ],
    ),
    rod('M-23-20L-34 36M23-20L34 36', c.wood, 6),
    rod('M-26 2H26M-30 21H30', c.wood, 5),
    catPicture({
      expression: { eyes: 'happy', mouth: 'cat', cheeks: c.rose },
      head: { x: -5, y: -62, turn: -6 },
      arms: [
        [
          [-15, -37],
          [-24, -28],
          [-20, -17],
        ],
        [
          [15, -37],
          [26, -32],
          [30, -22],
        ],
      ],
      tail: [
        [10, -12],
        [38, -8],
        [55, -26],
        [50, -58],
        [54, -84],
      ],
    }),
    place(solid(star, c.gold, [], 0.5), { x: 54, y: -98, scale: 2.8, turn: -8 }),
    rod('M-27-4H27', c.wood, 5),
    solid(oval(-44, 8, 15, 5), c.gold),
    solid('M-59 8H-29L-33 30C-34 33-36 34-39 34H-49C-52 34-54 33-55 30Z', c.violet, [
      path('M-62 6H-24V12C-30 18-34 10-38 14C-42 24-46 20-46 14C-50 10-54 14-62 12Z', { fill: c.gold }),
    ]),
  ]);

export const starryTent = () => {
  const canvas =
    'M-12-118C-5-126 5-126 12-118C40-92 68-50 88-6C91 0 88 4 82 4H-82C-88 4-91 0-88-6C-68-50-40-92-12-118Z';
  const mouth = 'M-58 6C-58-36-36-66 0-78C36-66 58-36 58 6Z';
  const flap = (side: number) =>
    solid(
      tube(
        [
          [side * 6, -78],
          [side * 42, -54],
          [side * 58, -22],
          [side * 62, 4],
        ],
        [7, 12, 14, 9],
      ),
      c.violet,
    );
  return group([
    solid(blob([-104, 6], [-80, -4], [0, -6], [80, -4], [104, 6], [70, 16], [0, 18], [-70, 16]), c.leaf),
    solid(canvas, night, [
      line('M-30-84L-14-98L6-94L22-104', c.violet, 1.4),
      litStar(-30, -83, 1.5, 10),
      litStar(-13, -99, 1.3, -10),
      litStar(7, -94, 1.6, 20),
      litStar(36, -76, 1.3, 30),
      litStar(-58, -46, 1.5, 12),
      litStar(-77, -10, 1.3, 12),
      path('M60-52A8 8 0 1 0 70-40A10 10 0 0 1 60-52Z', { fill: c.gold }),
    ]),
    path(mouth, { fill: '#FFE9A8', stroke: ink }),
    group(
      [
        place(headPicture({ eyes: 'star', mouth: 'laugh', cheeks: c.rose }, 'friend-zivi'), {
          x: 25,
          y: -38,
          scale: 1,
          turn: 6,
        }),
        place(headPicture({ eyes: 'happy', mouth: 'cat', cheeks: c.rose }), {
          x: -24,
          y: -20,
          scale: 1.14,
          turn: -5,
        }),
      ],
      { clip: mouth },
    ),
    path(mouth, { stroke: ink }),
    flap(-1),
    flap(1),
    solid(blob([-58, 5], [-34, -2], [0, 0], [34, -2], [58, 5], [34, 14], [-34, 14]), c.rose),
    paws(12, undefined, { x: -25, y: 1 }),
    paws(9, coats['friend-zivi'], { x: 28, y: 0 }),
    place(lantern(c.violet), { x: 86, y: 14, scale: 0.42 }),
    solid(oval(0, -122, 6), c.gold),
  ]);
};
