/*
 * Builds vector drawings of food and drink, with one function per dish and a table that finds the
 * function by string key. Coordinates follow SVG: x is centred on 0, y grows downward and dishes
 * stand near y 0, so heights are negative. Shapes later in a list lie over earlier ones, which
 * makes list order part of the picture. Food is either a fixed shape or a function of left, where
 * 1 is the untouched portion and smaller values show less. Dishes with a vessel add an inside for
 * its back and a bowl for its front, with the food between them.
 */
import {
  blob,
  box,
  circle,
  cloth,
  colour as c,
  curve,
  dots,
  ellipse,
  symmetricBlob,
  gleam,
  group,
  heart,
  ink,
  joined,
  leaf,
  line,
  oval,
  path,
  place,
  rod,
  sign,
  solid,
  tube,
  type Point,
  type Shape,
} from '../../model/pieces.ts';
import type { Dish } from '../dishes.ts';
import {
  bowl,
  chocolate,
  roundedPolygon,
  fish,
  glass,
  glassVessel,
  glaze,
  remainingPart,
  pot,
  slice,
  soup,
} from './pantry.ts';

/**
 * The entries are function references, so nothing is drawn until a caller invokes one, and each
 * call builds new shapes. The table can name functions defined further down because function
 * declarations are hoisted; turning one into a const arrow function below this point would throw
 * while the module loads.
 */
export const drawings: Record<string, () => Dish> = {
  'wobbly-pudding': wobblyPudding,
  'pizza-slice': pizzaSlice,
  'cheesy-macaroni': cheesyMacaroni,
  watermelon,
  drumstick,
  'apple-pie': applePie,
  'vanilla-ice': vanillaIce,
  omelette,
  'soft-pretzel': softPretzel,
  'fish-cookies': fishCookies,
  spaghetti,
  'picnic-sandwich': picnicSandwich,
  'peach-jelly': peachJelly,
  meatballs,
  'buttered-toast': butteredToast,
  'carrot-cake': carrotCake,
  'gingerbread-paw': gingerbreadPaw,
  'roasted-chestnuts': roastedChestnuts,
  'apple-punch': applePunch,
  'cinnamon-stars': cinnamonStars,
  'baked-apple': bakedApple,
  'potato-pancakes': potatoPancakes,
  'winter-stew': winterStew,
  'candy-cane': candyCane,
  'winter-oranges': winterOranges,
};

const orange = '#FF9E4A';
/**
 * Returns a left and a right handle centred on -x and x, since 8 is half the box width of 16. With
 * x = 38 they span -46 to -30 and 30 to 46. List them before the bowl, so that its front covers
 * their inner ends.
 */
const handles = (fill: string, x: number, y: number) =>
  [-1, 1].map((side) => solid(box(side * x - 8, y, 16, 10, 5), fill));

function wobblyPudding(): Dish {
  // The top edge at y -63 rises above the pudding's flat top at -57 and hides it. The points near
  // y -35, -32 and -30 are three drips of uneven length, kept within the pudding's sides.
  const caramel = blob(
    [-26, -50],
    [-22, -60],
    [0, -63],
    [22, -60],
    [26, -49],
    [28, -37],
    [22, -35],
    [18, -45],
    [8, -45],
    [5, -32],
    [-2, -33],
    [-5, -45],
    [-15, -45],
    [-19, -30],
    [-26, -31],
    [-28, -41],
  );
  return {
    food: group([
      solid('M-22-57H22C25-57 27-55 28-52L35-8C36-2 22 0 0 0S-36-2-35-8L-28-52C-27-55-25-57-22-57Z', c.gold),
      solid(caramel, glaze),
      gleam('M-16-56C-12-58-8-58-4-58'),
    ]),
  };
}

function pizzaSlice(): Dish {
  // The thinner ink keeps small toppings from looking heavier than the slice that carries them.
  const tomato = (x: number, y: number, r: number) =>
    path(oval(x, y, r), { fill: c.rose, stroke: ink, inkScale: 0.7 });
  // The cheese outline dips at x 20 to 26 and again at -5 to 2 to form drips below the lower edge.
  // The crust comes second because its 14-wide tube has to cover the straight left edge of the
  // cheese at x -26.
  return {
    food: group([
      solid(
        blob(
          [-26, -55],
          [-4, -46],
          [18, -33],
          [42, -17],
          [40, -11],
          [28, -11],
          [26, -1],
          [20, -1],
          [17, -9],
          [4, -7],
          [2, 3],
          [-5, 3],
          [-8, -6],
          [-26, -3],
        ),
        c.gold,
        [
          tomato(-11, -36, 7.4),
          tomato(-9, -13, 6.4),
          tomato(14, -21, 6),
          ...[
            [3, -31, 20],
            [-3, -24, -24],
          ].map(([x, y, turn]) => place(path(fish, { fill: c.blue }), { x, y, turn, scale: 0.22 })),
        ],
      ),
      solid(
        tube(
          [
            [-28, -54],
            [-32, -30],
            [-28, -6],
          ],
          14,
        ),
        c.honey,
      ),
    ]),
  };
}

function cheesyMacaroni(): Dish {
  // Takes one [x, y, turn] triple so it can be handed straight to map. map also passes an index,
  // which is ignored here; a second parameter would start receiving it.
  const elbow = ([x, y, turn]: number[]) => place(rod('M-8 5C-9-7 9-7 8 5', c.gold, 6.4), { x, y, turn });
  // The band runs from x -50 to 50, well past the pot, so it meets both sides whatever the taper.
  // This counts on details being cut off at the outline they are given to, as many drawings here
  // do.
  const dish = pot(c.rose, {
    wide: 35,
    high: 38,
    foot: 32,
    inner: c.blush,
    details: [path('M-50-22C-20-11 20-11 50-22', { stroke: c.cream, width: 3 })],
  });
  return {
    inside: dish.inside,
    // The sauce surface sinks and shrinks as food goes: at left = 1 it is centred at y -37 with
    // radii 32 and 6.4, at 0.5 at -35 with 28.5 and 4.7, and at 0 at -33 with 25 and 3. The elbows
    // are listed from the bottom of the pile to the top, so the upper ones overlap those beneath.
    food: (left) =>
      group([
        path(oval(0, -37 + (1 - left) * 4, 25 + left * 7, 3 + left * 3.4), { fill: c.honey }),
        ...remainingPart(
          [
            [-19, -40, -20],
            [18, -40, 24],
            [0, -38, 180],
            [-10, -50, 14],
            [11, -50, -30],
            [0, -59, 8],
          ].map(elbow),
          left,
        ),
      ]),
    bowl: group([...handles(c.rose, 38, -32), dish.bowl, gleam('M-27-27L-26-14')]),
  };
}

/**
 * Three nested outlines make the rind: at the bottom they end at y 0, -5 and -9, at the sides at x
 * 38, 33 and 29. The inner two start at y -50, above the outer top edge, so no rind shows along
 * the cut. Seeds are drawn at 0,0 and then moved, which lets them turn on the spot.
 */
function watermelon(): Dish {
  return {
    food: place(
      [
        solid('M-38-42C-38-46 38-46 38-42C38-16 20 0 0 0S-38-16-38-42Z', c.leaf, [
          path('M-33-50H33V-42C33-19 17-5 0-5S-33-19-33-42Z', { fill: c.milk }),
          path('M-29-50H29V-42C29-22 15-9 0-9S-29-22-29-42Z', { fill: c.rose }),
          ...[
            [-18, -33, 14],
            [0, -34, 0],
            [18, -33, -14],
            [-8, -21, 8],
            [9, -21, -8],
          ].map(([x, y, turn]) => ellipse(0, 0, 1.9, 3.2, { fill: ink, at: { x, y, turn } })),
        ]),
      ],
      { turn: -5 },
    ),
  };
}

function drumstick(): Dish {
  // Shared by the two knobs and the shaft, so that joined can merge them into one bone of a single
  // colour.
  const knob = { fill: c.milk };
  // The bone comes first because its shaft runs on to x -10, under the meat. The jagged cuff is
  // drawn after both and hides the place where they meet.
  return {
    bites: [21, 5],
    food: group([
      joined([
        { outline: oval(-39, -14, 6.4), ...knob },
        { outline: oval(-36, -5, 6.4), ...knob },
        {
          outline: tube(
            [
              [-36, -10],
              [-24, -14],
              [-10, -20],
            ],
            9,
          ),
          ...knob,
        },
      ]),
      solid(
        blob([-18, -16], [-10, -32], [4, -48], [24, -51], [38, -36], [36, -14], [20, -2], [0, -3], [-12, -8]),
        c.honey,
        [...dots('#DB8C45', 1.4, [12, -12], [24, -18], [4, -18], [28, -30], [16, -28])],
      ),
      place(
        solid(
          roundedPolygon(3, [-7, -11], [7, -13], [2, -7], [9, -4], [3, 0], [9, 4], [2, 7], [7, 13], [-7, 11]),
          c.milk,
        ),
        {
          x: -17,
          y: -17,
          turn: -20,
        },
      ),
      gleam('M2-35C7-41 12-44 18-44'),
    ]),
  };
}

function applePie(): Dish {
  // Drawn around 0,0 and then placed, so turn spins the cube about its own centre.
  const cube = (x: number, y: number, turn: number) =>
    place(path(box(-5, -5, 10, 10, 2.4), { fill: c.cream, stroke: ink, inkScale: 0.7 }), { x, y, turn });
  // The two honey bands follow the cubes and leave a gap from y -24 to -6, through which the
  // filling shows. A cube centred at y -12 and turned by 24 reaches about -5.4, so its lowest
  // corner slips under the bottom band.
  return {
    food: group([
      slice(
        c.honey,
        '#FFD98F',
        [
          cube(-23, -13, 12),
          cube(-8, -16, -18),
          cube(7, -12, 24),
          cube(21, -16, 4),
          path('M-50-50H50V-24H-50ZM-50-6H50V10H-50Z', { fill: c.honey }),
        ],
        30,
        [line('M-34-24L10-50M-16-24L28-50M2-24L46-50M-24-40L8-22M-8-46L26-24M8-48L44-26', c.cream, 1.3)],
      ),
      solid(blob([22, -44], [31, -44], [40, -32], [41, -18], [36, -12], [31, -24], [25, -34]), c.honey),
    ]),
  };
}

function vanillaIce(): Dish {
  // All points, speckles included, are offsets from x and y, so a scoop can be moved without
  // editing its outline.
  const scoop = (x: number, y: number, fill: string) =>
    solid(
      blob(
        [x - 17, y + 6],
        [x - 15, y - 10],
        [x, y - 18],
        [x + 15, y - 10],
        [x + 17, y + 6],
        [x + 8, y + 10],
        [x, y + 7],
        [x - 9, y + 11],
      ),
      fill,
      [...dots(c.wood, 0.8, [x - 5, y - 8], [x + 4, y - 3], [x - 8, y + 1], [x + 8, y - 9])],
    );
  // The oval is the back of the opening, with its lowest point at y -35. The front rim in bowl
  // starts at the same height and sags to -36 in the middle, so the two meet around the food; move
  // them together.
  return {
    inside: solid(oval(0, -42, 36, 7), glass),
    // Eating goes in steps. The wafer shows only at left = 1, and the right scoop while left is
    // above 0.5. Below 0.5 the remaining scoop drops by 9, from y -50 to -41. At exactly 0.5 the
    // right scoop is gone but the other has not yet dropped. The wafer is listed first so that it
    // stands behind the scoops.
    food: (left) =>
      group([
        ...(left === 1
          ? [
              place(
                solid(box(-6, -36, 12, 40, 3), c.honey, [
                  line('M-6-27L6-21M-6-17L6-11M6-33L-6-24M6-23L-6-14', c.wood),
                ]),
                { x: 19, y: -42, turn: 20 },
              ),
            ]
          : []),
        ...(left > 0.5 ? [scoop(15, -48, c.cream)] : []),
        place(scoop(-14, -50, '#FFE9B0'), { y: left < 0.5 ? 9 : 0 }),
      ]),
    bowl: group([
      solid(
        'M-37-42C-28-34 28-34 37-42C35-22 20-14 6-12V-7C16-6 21-4 21 0H-21C-21-4-16-6-6-7V-12C-20-14-35-22-37-42Z',
        c.sky,
      ),
      gleam('M-28-31C-25-25-21-21-16-19'),
    ]),
  };
}

/**
 * The symmetric outlines list just the right half, from top centre to bottom centre. The upper
 * layer ends at y -6 while the lower reaches 0, which leaves a pale rim along the bottom.
 */
function omelette(): Dish {
  return {
    food: group([
      solid(symmetricBlob([0, -44], [22, -38], [36, -20], [38, -6], [30, 0], [0, 0]), '#FFE49A'),
      solid(
        symmetricBlob([0, -47], [21, -42], [35, -25], [37, -11], [26, -7], [0, -6]),
        c.gold,
        [
          [-22, -17, 20],
          [-12, -38, -30],
          [18, -36, 40],
          [27, -17, -20],
        ].map(([x, y, turn]) => path(box(-3.4, -1.3, 6.8, 2.6, 1.3), { fill: c.leaf, at: { x, y, turn } })),
      ),
      rod('M-23-24C-18-36-12-34-10-26S-2-18 2-26S10-34 13-26S20-18 24-25', c.rose, 3.6),
    ]),
  };
}

function softPretzel(): Dish {
  const brown = '#C98350';
  // One continuous strand: it starts low on the left, crosses to the right loop, runs along the
  // bottom, climbs the left loop and crosses back to end low on the right. It meets itself near
  // 0,-27.
  const rope = curve(
    [-15, -8],
    [-3, -24],
    [10, -38],
    [22, -50],
    [35, -42],
    [33, -22],
    [20, -9],
    [0, -6],
    [-20, -9],
    [-33, -22],
    [-35, -42],
    [-22, -50],
    [-10, -38],
    [3, -24],
    [15, -8],
  );
  // A single stroke cannot pass over itself, so the strand falling from left to right is drawn
  // again on top, with its own outline. The short plain stroke after it covers the outlined start
  // of that piece, so the dough looks unbroken there.
  return {
    food: group([
      rod(rope, brown, 10),
      rod('M-9-37C-4-31 0-28 4-23L14-9', brown, 10),
      path('M-13-40.5L-5.5-33', { stroke: brown, width: 10 }),
      ...dots(
        c.milk,
        1.7,
        [-33, -38],
        [-31, -24],
        [-19, -10],
        [0, -6],
        [21, -10],
        [32, -25],
        [33, -40],
        [-22, -49],
        [21, -49],
        [0, -27],
        [9, -15],
      ),
    ]),
  };
}

function fishCookies(): Dish {
  // The fish lies along x with its eye at -15, so a turn near 90 stands it head up. Turns of 76
  // and 104 lean 14 degrees to either side of upright, which fans out the outer two. The dots sit
  // inside the same place call and so move with the body.
  const cookie = (x: number, turn: number, fill: string) =>
    place(
      [
        solid(fish, fill, [
          path(oval(-8, 0, 15.5, 8.4), { stroke: c.milk, inkScale: 1.4 }),
          line('M18-4L25-7M18 4L25 7', c.milk, 1.4),
        ]),
        ...dots(c.rose, 2, [-15, 0]),
        ...dots(c.milk, 1.7, [-8, 0], [-1, 0]),
      ],
      { x, y: -28, turn, scale: 0.98 },
    );
  // The middle cookie is last so that it overlaps both neighbours. The list is built once per dish
  // and reused for every value of left.
  const cookies = [cookie(-20, 76, c.wood), cookie(20, 104, c.wood), cookie(0, 91, c.honey)];
  return { food: (left) => group(remainingPart(cookies, left)) };
}

function spaghetti(): Dish {
  // The spread supplies the vessel parts, and food follows it so that this value wins if the
  // spread has one too. Scaling by 0.86 and lifting by 3 shrinks the whole heap as a unit, so its
  // points can stay in full-size coordinates.
  return {
    ...bowl(c.mint, {
      inner: c.leaf,
      details: [path('M-46-20C-20-10 20-10 46-20', { stroke: c.milk, width: 4 })],
    }),
    food: place(
      [
        solid(symmetricBlob([0, -70], [13, -66], [25, -52], [34, -38], [26, -26], [0, -24]), c.gold, [
          line(
            'M-34-37C-20-28 20-28 34-41M-28-46C-16-37 16-37 28-50M-20-55C-10-47 10-47 21-59M-12-63C-6-58 6-58 12-65',
            '#E0A050',
            1.6,
          ),
        ]),
        solid(
          blob(
            [-15, -57],
            [-8, -68],
            [0, -71],
            [9, -68],
            [16, -57],
            [11, -51],
            [5, -57],
            [-2, -50],
            [-8, -56],
          ),
          c.rose,
        ),
        solid(oval(0, -71, 7.4, 6.6), '#F05C74', [], 1.4),
        leaf(c.leaf, { x: 1, y: -76, turn: -16, scale: 0.4 }),
      ],
      { y: -3, scale: 0.86 },
    ),
  };
}

function picnicSandwich(): Dish {
  const half = roundedPolygon(7, [-32, 0], [0, -54], [32, 0]);
  // Layers share one triangle and differ by x. They are stacked from back to front at 10, 6, 2, -2
  // and -7, so each covers most of the one before and leaves a strip showing on the right.
  const layer = (x: number, fill: string, details: Shape[] = []) =>
    place(solid(half, fill, details, 1.2), { x });
  return {
    food: group([
      layer(10, c.honey),
      place(
        solid(
          blob(
            [-20, -8],
            [-4, -46],
            [2, -50],
            [8, -44],
            [10, -34],
            [18, -29],
            [19, -18],
            [28, -13],
            [31, -4],
            [18, -2],
          ),
          c.leaf,
          [],
          1.2,
        ),
        { x: 6 },
      ),
      layer(2, c.gold),
      layer(-2, c.rose),
      layer(-7, c.honey, [path(roundedPolygon(5, [-25, -4], [0, -46], [25, -4]), { fill: c.cream })]),
    ]),
  };
}

function peachJelly(): Dish {
  const cup = 'M-37-44H37C36-20 24-9 12-8V-6C20-5 23-3 23 0H-23C-23-3-20-5-12-6V-8C-24-9-36-20-37-44Z';
  // Repeats the upper curves of the cup but closes at y -8, above the stem. Used as the clip, it
  // keeps jelly out of the stem and foot; a change to the cup's sides has to be made here as well.
  const within = 'M-37-44H37C36-20 24-9 12-8H-12C-24-9-36-20-37-44Z';
  return {
    ...glassVessel(cup, 'M-29-36C-28-28-25-23-21-19'),
    // The surface drops 22 units over the whole range: its ends are at y -40 for left = 1, -29 for
    // 0.5 and -18 for 0. The control points lie 4 lower, so the middle sags by 3. The shape is
    // wider than the cup and depends on the clip. The peach piece sits 4 lower once eating starts
    // and disappears at 0.5.
    food: (left) =>
      group(
        [
          path(
            `M-50 ${-40 + (1 - left) * 22}C-20 ${-36 + (1 - left) * 22} 20 ${-36 + (1 - left) * 22} 50 ${-40 + (1 - left) * 22}V0H-50Z`,
            { fill: '#FFC79A' },
          ),
          ...(left > 0.5
            ? [
                place(solid('M-17-6C-8 3 8 3 17-6C16 8 8 13 0 13S-16 8-17-6Z', orange, [], 1.4), {
                  x: 2,
                  y: left === 1 ? -25 : -21,
                  turn: -64,
                }),
              ]
            : []),
        ],
        { clip: within },
      ),
  };
}

function meatballs(): Dish {
  // The sauce is built from offsets, so it follows the ball. It reaches 14 to each side and 16 up,
  // beyond the ball's radii of 11.5 and 11, which leaves just its wavy lower edge to be seen.
  const ball = (x: number, y: number) =>
    solid(oval(x, y, 11.5, 11), '#A96B50', [
      path(
        `M${x - 14} ${y - 16}H${x + 14}V${y - 5}C${x + 7} ${y - 8} ${x + 4} ${y + 1} ${x - 1} ${y - 3}S${x - 9} ${y - 2} ${x - 14} ${y - 4}Z`,
        { fill: c.rose },
      ),
    ]);
  const dish = pot(c.honey, {
    wide: 40,
    high: 36,
    foot: 33,
    inner: c.wood,
    details: [path('M-50-20C-20-9 20-9 50-20', { stroke: c.cream, width: 4 })],
  });
  // soup is told the height separately and learns nothing from the pot, so 36 here must match high
  // above. The balls run from back to front, with the lowest one last.
  return {
    inside: dish.inside,
    food: soup(c.rose, [ball(0, -43), ball(-21, -38), ball(22, -38), ball(1, -33)], { high: 36 }),
    bowl: group([...handles(c.honey, 41, -31), dish.bowl]),
  };
}

function butteredToast(): Dish {
  // Used for both slices, shifted by 4 and -3, so the rear one peeks out 7 units on the right.
  const bread = symmetricBlob([0, -60], [22, -58], [34, -46], [29, -34], [29, -4], [25, 0], [0, 0]);
  return {
    food: group([
      place(solid(bread, c.wood), { x: 4 }),
      place(
        solid(bread, c.honey, [
          path(symmetricBlob([0, -54], [19, -52], [28, -44], [23, -34], [23, -8], [20, -5], [0, -5]), {
            fill: c.cream,
          }),
        ]),
        { x: -3 },
      ),
      solid(
        blob(
          [-15, -44],
          [0, -47],
          [11, -42],
          [12, -26],
          [9, -12],
          [4, -13],
          [2, -22],
          [-6, -20],
          [-10, -14],
          [-15, -18],
        ),
        '#FFE49A',
        [],
        1,
      ),
      place(solid(box(-10, -8, 20, 16, 4), c.gold), { x: -1, y: -33, turn: 14 }),
    ]),
  };
}

function carrotCake(): Dish {
  // The filling stripe covers y -22 to -16, and the crumbs are kept above or below it. The icing
  // comes next to hide the cake's top edge. The leaves precede the carrot, whose thick end then
  // covers their bases.
  return {
    food: group([
      solid(box(-32, -38, 64, 38, 6), '#D99A62', [
        path('M-40-22H40V-16H-40Z', { fill: c.milk }),
        ...dots(orange, 2, [-22, -9], [-4, -6], [12, -10], [24, -5], [-16, -27], [4, -26], [20, -28]),
      ]),
      solid(
        blob(
          [-35, -38],
          [-32, -47],
          [0, -49],
          [32, -47],
          [35, -38],
          [28, -31],
          [20, -35],
          [10, -29],
          [0, -34],
          [-12, -29],
          [-22, -34],
          [-30, -30],
        ),
        c.milk,
      ),
      leaf(c.leaf, { x: 11, y: -54, turn: -50, scale: 0.42 }),
      leaf(c.leaf, { x: 11, y: -53, turn: -4, scale: 0.42 }),
      solid(
        blob([13, -57], [14, -50], [6, -46], [-8, -45], [-17, -46], [-8, -53], [4, -58]),
        orange,
        [line('M2-60L4-54M-5-50L-4-46', '#D97A35')],
        1.4,
      ),
    ]),
  };
}

function gingerbreadPaw(): Dish {
  const parts = [
    [-27, -34, 10, 12, -20],
    [-10, -50, 10, 12, -6],
    [10, -50, 10, 12, 6],
    [27, -34, 10, 12, 20],
  ];
  // Scales the pad about the point 0,-17 instead of the origin, so a smaller copy stays centred
  // inside the larger one. With s = 0.74, the top point 0,-36 becomes 0,-31.06 and the bottom
  // point 10,0 becomes 7.4,-4.42; s = 1 leaves the points as they are. The Point return type is
  // needed because a bare array would be typed as number[].
  const pad = (s: number) =>
    blob(
      ...[
        [0, -36],
        [14, -30],
        [25, -16],
        [22, -3],
        [10, 0],
        [0, -2],
        [-10, 0],
        [-22, -3],
        [-25, -16],
        [-14, -30],
      ].map(([x, y]): Point => [x * s, (y + 17) * s - 17]),
    );
  const dough = '#C98350';
  // Toes and pad go through joined so that no ink line separates them. The icing repeats the same
  // shapes in smaller form: a toe of 10 by 12 gets a ring of 5.6 by 7.4.
  return {
    food: group([
      joined([
        ...parts.map(([x, y, rx, ry]) => ({ outline: oval(x, y, rx, ry), fill: dough })),
        { outline: pad(1), fill: dough },
      ]),
      path(pad(0.74), { stroke: c.milk, inkScale: 1.6 }),
      ...parts.map(([x, y, rx, ry]) =>
        path(oval(x, y, rx - 4.4, ry - 4.6), { stroke: c.milk, inkScale: 1.6 }),
      ),
      place(path(heart, { fill: c.rose }), { y: -17, scale: 1.1 }),
    ]),
  };
}

function roastedChestnuts(): Dish {
  const nut = ([x, y, turn]: number[]) =>
    place(
      solid('M0-15C3-9 13-9 13 1C13 9 6 11 0 11S-13 9-13 1C-13-9-3-9 0-15Z', chocolate, [
        path('M-5-4L5 6M5-4L-5 6', { stroke: c.biscuit, inkScale: 1.9 }),
      ]),
      { x, y, turn },
    );
  // The paper cone narrows to a rounded tip that ends near y -0.5. Its front rim sags to about
  // -35, the lowest point of the oval behind, so the nuts appear to sit inside.
  return {
    inside: solid(oval(0, -42, 31, 7), c.biscuit),
    bowl: solid('M-31-42C-23-33 23-33 31-42L5-4Q0 3-5-4Z', c.cream, [
      path('M-60-32L20 14M-40-42L40 4M-14-48L50-10', { stroke: c.rose, width: 5 }),
    ]),
    // Steam belongs to the untouched portion and goes first, behind the nuts. The nut on top of
    // the heap is last in the list.
    food: (left) =>
      group([
        ...(left === 1 ? [place(sign('steam'), { x: -16, y: -69, scale: 0.8 })] : []),
        ...remainingPart(
          [
            [-17, -44, -14],
            [17, -44, 18],
            [0, -42, 4],
            [5, -57, 10],
          ].map(nut),
          left,
        ),
      ]),
  };
}

function applePunch(): Dish {
  const mug = pot(c.rose, {
    wide: 29,
    high: 52,
    foot: 26,
    inner: c.blush,
    details: [place(path(heart, { fill: c.milk }), { y: -22, scale: 1.9 })],
  });
  // The mug's handle is part of inside, with its ends at x 26 and 24, so the front of the mug
  // covers them. The apple slice is drawn around 0,0 because its pips rely on it: each sits 3.6
  // above the centre and is turned in steps of 72 degrees, giving a five-pointed ring. The wide
  // and high given to soup repeat the mug's.
  return {
    inside: group([rod('M26-40C50-44 48-12 24-16', c.rose, 6.4), mug.inside]),
    food: soup(
      c.honey,
      [
        rod('M8-48L20-76', c.cocoa, 6),
        place(
          solid(oval(0, 0, 13), c.rose, [
            circle(0, 0, 10, { fill: c.cream }),
            ...[0, 72, 144, 216, 288].map((turn) =>
              ellipse(0, -3.6, 1.2, 2.4, { fill: c.cocoa, at: { turn } }),
            ),
          ]),
          { x: -9, y: -55 },
        ),
      ],
      { wide: 29, high: 52 },
    ),
    bowl: group([mug.bowl, gleam('M-21-40L-20-22')]),
  };
}

function cinnamonStars(): Dish {
  // Twelve points, 30 degrees apart, alternate between tip and notch and so give six tips.
  const star = (distance: number) =>
    roundedPolygon(
      5,
      ...Array.from({ length: 12 }, (_, i): Point => {
        // Even points are tips at the full distance, odd ones notches at 0.62 of it: 21 gives 21
        // and 13.02.
        const r = i % 2 ? distance * 0.62 : distance;
        // Sine for x and negated cosine for y start the star at the top and go clockwise. For
        // distance 21, point 0 is 0,-21 and point 1 is about 6.5,-11.3.
        return [Math.sin((i * Math.PI) / 6) * r, -Math.cos((i * Math.PI) / 6) * r];
      }),
    );
  const biscuit = (x: number, y: number, turn: number) =>
    place(solid(star(21), c.wood, [path(star(16), { fill: c.milk })]), { x, y, turn });
  return {
    // The upper star is last, so it rests on the two below.
    food: (left) =>
      group(remainingPart([biscuit(-20, -18, -6), biscuit(20, -18, 14), biscuit(0, -42, 8)], left)),
  };
}

function bakedApple(): Dish {
  // The pool of sauce is at y -22, level with the bowl's height, and the apple reaches down to
  // -14, so the bowl's front hides its base. The stalk starts at -62, just above the dip in the
  // apple; the sauce on top, which reaches -63, covers that end.
  return {
    ...bowl(c.blue, {
      high: 22,
      wide: 43,
      foot: 24,
      inner: c.sky,
      details: [path('M-50-10C-20-2 20-2 50-10', { stroke: c.milk, width: 3 })],
    }),
    food: group([
      path(oval(0, -22, 36, 6), { fill: '#FFE9B0' }),
      rod('M1-62C1-68 4-72 8-74', c.cocoa, 3),
      solid(
        blob(
          [0, -60],
          [14, -64],
          [28, -54],
          [30, -36],
          [20, -18],
          [0, -14],
          [-20, -18],
          [-30, -36],
          [-28, -54],
          [-14, -64],
        ),
        '#EE6A80',
      ),
      solid(
        blob(
          [-19, -58],
          [-8, -65],
          [0, -63],
          [10, -66],
          [20, -58],
          [21, -44],
          [15, -43],
          [12, -53],
          [4, -53],
          [2, -36],
          [-5, -36],
          [-7, -53],
          [-14, -52],
          [-18, -46],
        ),
        '#FFE9B0',
      ),
      gleam('M-23-44C-24-38-22-33-20-30'),
    ]),
  };
}

function potatoPancakes(): Dish {
  const cake = (x: number, y: number, turn: number) =>
    place(
      solid(
        blob(
          [-34, -6],
          [-28, -14],
          [-14, -15],
          [-4, -17],
          [12, -15],
          [26, -16],
          [34, -8],
          [31, 0],
          [18, 1],
          [6, 0],
          [-8, 2],
          [-22, 0],
          [-31, 1],
        ),
        c.honey,
        [line('M-24-9L-16-6M-8-11L-1-9M8-6L15-9M20-11L27-9M-12-3L-5-4', '#C9793A', 1.3)],
      ),
      { x, y, turn },
    );
  // The cakes are 14 apart and about 19 tall, so each overlaps the one below by roughly 5. They go
  // from bottom to top, and the small shifts and turns keep one repeated outline from looking
  // stamped.
  return {
    food: group([
      cake(0, -1, 0),
      cake(-3, -15, -3),
      cake(3, -29, 4),
      solid(
        blob(
          [-21, -43],
          [-13, -52],
          [-2, -57],
          [12, -53],
          [21, -43],
          [19, -35],
          [12, -28],
          [6, -36],
          [-6, -33],
          [-15, -36],
        ),
        '#FFF0B8',
      ),
      leaf(c.leaf, { x: 0, y: -54, turn: -30, scale: 0.45 }),
    ]),
  };
}

function winterStew(): Dish {
  // A turned piece has to be drawn at 0,0 and placed afterwards, or it would swing around the
  // origin; an upright one can take its position directly.
  const carrot = (x: number, y: number) =>
    solid(oval(x, y, 8, 6.4), orange, [path(oval(x, y, 3.4, 2.6), { fill: c.gold })], 1);
  const dish = pot(c.leaf, {
    wide: 36,
    high: 40,
    foot: 33,
    inner: c.mint,
    details: [path('M-50-25C-20-14 20-14 50-25', { stroke: c.mint, width: 4 })],
  });
  // The lid precedes the pot's back so that it leans behind it, and its knob precedes the lid,
  // which hides the knob's lower edge. The 36 and 40 passed to soup must stay equal to the pot's
  // wide and high.
  return {
    inside: group([
      place(
        [solid(oval(0, -22, 6, 5.4), c.gold), solid('M-33 0C-32-24 32-24 33 0C33 5-33 5-33 0Z', c.leaf)],
        {
          x: 14,
          y: -53,
          turn: 22,
        },
      ),
      dish.inside,
    ]),
    food: soup(
      c.wood,
      [
        ...dots(c.cream, 2, [-2, -44], [2, -36], [-24, -40], [24, -38]),
        solid(box(9, -48, 15, 13, 4), '#FFE9A8', [], 1.2),
        place(carrot(0, 0), { x: -19, y: -40, turn: -10 }),
        leaf(c.leaf, { x: 4, y: -40, turn: -96, scale: 0.44 }),
        carrot(-5, -42),
      ],
      { wide: 36, high: 40 },
    ),
    bowl: group([...handles(c.leaf, 38, -34), dish.bowl, gleam('M-28-31L-27-18')]),
  };
}

function candyCane(): Dish {
  // Drawn upright with the hook to the right. The stripes reach x 8 on a stem just 5 wide to each
  // side, so their ends fall outside the cane and the colour runs from edge to edge.
  const cane = solid(
    tube(
      [
        [0, 0],
        [0, -22],
        [0, -46],
        [7, -57],
        [18, -56],
        [22, -45],
      ],
      10,
    ),
    c.milk,
    [
      path('M-8 0L8-8M-8-13L8-21M-8-26L8-34M-8-39L8-47M-6-56L8-52M8-66L11-50M26-62L14-53M30-48L14-46', {
        stroke: c.rose,
        width: 5,
      }),
    ],
  );
  // One cane is used twice, the second flipped with x and turn negated, so the pair is
  // symmetrical. Leaning 27 degrees from x -17 and 17, the stems cross near y -36, where the bow
  // covers them.
  return {
    food: group([
      place(cane, { x: -17, y: -3, turn: 27 }),
      place(cane, { x: 17, y: -3, turn: -27, flip: true }),
      place(cloth('bow', { fill: c.rose }), { y: -32, scale: 0.44 }),
    ]),
  };
}

function winterOranges(): Dish {
  const whole = (x: number, y: number) =>
    group([
      solid(oval(x, y, 17, 16), orange, dots('#E07F2E', 1, [x - 4, y + 6], [x + 6, y + 2], [x + 3, y + 9])),
      leaf(c.leaf, { x, y: y - 15, turn: -18, scale: 0.4 }),
      gleam(`M${x - 11} ${y - 2}C${x - 11} ${y - 6} ${x - 8} ${y - 9} ${x - 6} ${y - 10}`),
    ]);
  // The petal's base is at 0,0 and its tip at 0,-26, so turn opens it like a hinge before it moves
  // to 17,-8.
  const peel = (turn: number) =>
    place(
      solid(blob([-7, 0], [-9, -14], [0, -26], [9, -14], [7, 0]), orange, [
        path(blob([-5, 2], [-6, -13], [0, -22], [6, -13], [5, 2]), { fill: c.cream }),
      ]),
      {
        x: 17,
        y: -8,
        turn,
      },
    );
  // The wide petals at 72 degrees come first, the steeper ones at 34 overlap them, and the fruit
  // goes last to hide the point where all four bases meet.
  const peeled = group([
    ...[-72, 72, -34, 34].map(peel),
    solid(oval(17, -15, 15, 14), '#FFB766', [
      line('M17-30V0M17-30C8-22 7-9 11 0M17-30C26-22 27-9 23 0', c.cream, 1.3),
    ]),
  ]);
  return {
    // Three fruits at left = 1, two while left is above 0.5, then just the whole one on the left,
    // which stays at any value. The top fruit is listed first so that the lower two overlap it.
    food: (left) =>
      group([...(left === 1 ? [whole(-2, -42)] : []), whole(-21, -16), ...(left > 0.5 ? [peeled] : [])]),
  };
}
