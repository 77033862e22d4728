import type { Drawings } from '../../machine/entry.ts';
import { blueberryMuffin, cinnamonRoll, sugarCubes } from './cornerCafe/baked.ts';
import { berrySmoothie, cookieJar, freshLemonade, icedCoffee } from './cornerCafe/cold.ts';
import { teacupCarousel } from './cornerCafe/carousel.ts';
import {
  coffeeBean,
  coffeeToGo,
  foamMustache,
  greenWhisk,
  honeySpoon,
  milkyLatte,
  mintTea,
  mokaPot,
  potOfTea,
  spicedChai,
  teaBag,
  tinyEspresso,
} from './cornerCafe/hot.ts';
import {
  cafeWindowSeat,
  floatingSundae,
  lattePortrait,
  slothBeforeCoffee,
  squirrelAfterCoffee,
  twoStraws,
  waffleSunday,
} from './cornerCafe/regulars.ts';
import {
  animal,
  around,
  blob,
  box,
  colour as c,
  evenBlob,
  face,
  gleam,
  group,
  heart,
  ink,
  pair,
  path,
  picture,
  place,
  rod,
  solid,
  vessel,
  wheel,
} from '../../model/pieces.ts';

const butteryCroissant = () => {
  const light = '#FBC27F';
  return around(
    group([
      pair(
        solid(
          blob([-40, -54], [-60, -50], [-76, -32], [-77, -10], [-66, 3], [-57, -2], [-50, -16], [-34, -24]),
          c.honey,
        ),
      ),
      pair(
        solid(
          blob([-14, -78], [-38, -72], [-58, -50], [-56, -28], [-40, -17], [-24, -20], [-10, -30]),
          light,
          [path('M-46-62C-36-56-32-40-34-20', { stroke: c.honey, width: 5 })],
        ),
      ),
      solid(evenBlob([0, -86], [20, -84], [34, -66], [33, -38], [22, -22], [0, -19]), c.honey, [
        path('M-30-74C-14-80 14-80 30-74', { stroke: light, width: 5 }),
      ]),
      face('content', { y: -50, scale: 0.86 }),
      gleam('M-50-50C-48-55-45-59-41-62'),
    ]),
    'crumbs',
    4,
    { scale: 1.3 },
  );
};

const baristaBear = () => {
  const jug = group([
    path('M10-10C22-12 22 8 10 8', { stroke: ink, width: 7 }),
    path('M10-10C22-12 22 8 10 8', { stroke: c.mist, width: 3.6 }),
    solid('M-10-14H10L12 10C12 13 10 14 8 14H-8C-10 14-12 13-12 10L-16-14Z', c.mist),
  ]);
  return group([
    path('M60-74C66-56 63-40 63-28', { stroke: ink, width: 8 }),
    path('M60-74C66-56 63-40 63-28', { stroke: c.milk, width: 4.6 }),
    animal('bear', {
      mood: 'content',
      arms: ['down', 'up'],
      worn: [
        solid(
          'M-20-36H20C22-26 30-22 33-14C34-4 28 1 20 1H-20C-28 1-34-4-33-14C-30-22-22-26-20-36Z',
          c.violet,
          [place(path(heart, { fill: c.lilac }), { y: -18, scale: 1.5 })],
        ),
      ],
      prop: place(jug, { x: 4, y: -8, turn: 38 }),
    }),
    place(vessel('cup', { fill: c.mint }), { x: 62, scale: 0.46 }),
  ]);
};

const coffeeCart = () =>
  group([
    rod('M-50-34V-100M50-34V-100', c.wood, 4),
    place(picture({ paws: 'wave', expression: 'happy' }), { x: 3, y: -26, scale: 0.72 }),
    place(around(vessel('cup', { fill: c.rose }), 'steam', 2), { x: -42, y: -64, scale: 0.3 }),
    solid(box(-60, -46, 120, 13, 6), c.biscuit),
    solid(box(-53, -35, 106, 32, 5), c.mint, [
      path('M-36-50V10M-12-50V10M12-50V10M36-50V10', { stroke: c.milk, width: 8, opacity: 0.6 }),
    ]),
    place(vessel('cup', { fill: c.violet }), { x: 38, y: -46, scale: 0.3 }),
    place(wheel(0, 14, c.cocoa), { x: -30, y: 10 }),
    place(wheel(0, 14, c.cocoa), { x: 30, y: 10 }),
    solid(
      'M-50-122H50L62-100C62-92 50-90 47-98C44-90 32-90 31-98C29-90 17-90 16-98C14-90 2-90 0-98C-2-90-14-90-16-98C-17-90-29-90-31-98C-32-90-44-90-47-98C-50-90-62-92-62-100Z',
      c.cream,
      [path('M-42-126L-54-88M-15-126L-23-88M15-126L23-88M42-126L54-88', { stroke: c.cocoa, width: 12 })],
    ),
  ]);

/** Coffee, tea and what lies next to the cup. In cocoa, biscuit, mint and cream. */
export const drawings: Drawings = {
  1601: tinyEspresso,
  1602: milkyLatte,
  1603: foamMustache,
  1604: icedCoffee,
  1605: coffeeToGo,
  1606: mokaPot,
  1607: coffeeBean,
  1608: potOfTea,
  1609: teaBag,
  1610: greenWhisk,
  1611: mintTea,
  1612: spicedChai,
  1613: honeySpoon,
  1614: freshLemonade,
  1615: berrySmoothie,
  1616: butteryCroissant,
  1617: blueberryMuffin,
  1618: cinnamonRoll,
  1619: cookieJar,
  1620: sugarCubes,
  1621: baristaBear,
  1622: cafeWindowSeat,
  1623: twoStraws,
  1624: lattePortrait,
  1625: slothBeforeCoffee,
  1626: squirrelAfterCoffee,
  1627: floatingSundae,
  1628: waffleSunday,
  1629: coffeeCart,
  1630: teacupCarousel,
};
