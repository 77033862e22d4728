import {
  blob,
  box,
  circle,
  colour as c,
  dots,
  ellipse,
  symmetricBlob,
  flame,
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
  solid,
  star,
  tube,
  type Place,
  type Point,
} from '../../model/pieces.ts';
import type { Dish } from '../dishes.ts';
import {
  berry,
  bowl,
  chocolate,
  roundedPolygon,
  fish,
  glass,
  glaze,
  holly,
  lemon,
  remainingPart,
  pot,
  salmon,
  shrimp,
  soup,
  sprig,
} from './pantry.ts';

export const drawings: Record<string, () => Dish> = {
  'lobster-dinner': lobsterDinner,
  'layer-cake': layerCake,
  'sushi-boat': sushiBoat,
  'honey-salmon': honeySalmon,
  'rainbow-tart': rainbowTart,
  'cheese-fondue': cheeseFondue,
  'seafood-paella': seafoodPaella,
  'cloud-souffle': cloudSouffle,
  'crab-soup': crabSoup,
  'sundae-tower': sundaeTower,
  'macaron-tower': macaronTower,
  'sunday-roast': sundayRoast,
  'starry-pancakes': starryPancakes,
  'golden-pastry': goldenPastry,
  'sunrise-rice': sunriseRice,
  'gingerbread-house': gingerbreadHouse,
  'chestnut-log': chestnutLog,
  'festive-roast': festiveRoast,
  'snowball-cake': snowballCake,
  'salmon-wreath': salmonWreath,
  'raclette-pan': raclettePan,
  'midnight-hotpot': midnightHotpot,
  'holly-pudding': hollyPudding,
};

const orange = '#FF9E4A';
const red = '#EE6A80';
const ringOf = (count: number, distance: number, [x, y]: Point, from = 0) =>
  Array.from({ length: count }, (_, i): Point => {
    const angle = ((i + from) / count) * 2 * Math.PI;
    return [x + Math.sin(angle) * distance, y - Math.cos(angle) * distance];
  });
const claw = (at: Place) =>
  place(
    solid(blob([-4, 10], [-11, -2], [-8, -15], [0, -20], [1, -9], [5, -8], [10, -16], [14, -4], [6, 9]), red),
    at,
  );

function lobsterDinner(): Dish {
  return {
    food: group([
      rod('M-20-54C-24-66-34-68-42-64M-14-55C-12-66-2-70 6-67', red, 2),
      rod('M-28-44L-38-40M-12-48L2-52', red, 5),
      claw({ x: -39, y: -45, turn: -16, scale: 0.86 }),
      claw({ x: 10, y: -53, turn: 62, scale: 0.86 }),
      lemon({ x: 5, y: -27, scale: 1.1 }),
      solid(blob([28, -30], [20, -42], [28, -47], [33, -43], [40, -47], [45, -38], [37, -29]), red),
      solid(
        tube(
          [
            [-18, -50],
            [-24, -30],
            [-13, -12],
            [8, -7],
            [26, -15],
            [32, -32],
          ],
          [15, 24, 22, 18, 15, 11],
        ),
        red,
        [line('M-40-24L-12-27M-28-2L-8-21M-4 6L-1-18M16 4L10-18M34-4L19-22M44-20L24-27', '#C9506B', 1.5)],
      ),
      gleam('M-28-38C-29-34-29-31-28-28'),
    ]),
  };
}

function layerCake(): Dish {
  const tier = (wide: number, y: number, high: number, fill: string) => {
    const count = Math.round(wide / 9);
    const pearls = Array.from({ length: count + 1 }, (_, i): Point => [
      (i / count - 0.5) * wide,
      y - high + 1,
    ]);
    return solid(box(-wide / 2, y - high, wide, high, 5), fill, dots(c.milk, 5, ...pearls));
  };
  return {
    bites: [16, -19],
    food: group([
      tier(70, 0, 22, c.lilac),
      tier(50, -21, 19, c.blush),
      tier(30, -39, 16, c.cream),
      place(solid(star, c.gold, [], 0.6), { y: -60, scale: 1.3 }),
    ]),
  };
}

function sushiBoat(): Dish {
  const roll = (x: number, y: number, filling: string) =>
    solid(oval(x, y, 10, 10), c.night, [
      circle(x, y, 7.4, { fill: c.milk }),
      circle(x, y, 3.6, { fill: filling }),
    ]);
  const pillow = (x: number, y: number, fill: string, stripes: string) =>
    group([
      solid(box(x - 11, y - 6, 22, 14, 5), c.milk),
      solid(blob([x - 14, y], [x - 12, y - 9], [x, y - 13], [x + 12, y - 9], [x + 14, y], [x, y - 3]), fill, [
        path(`M${x - 9} ${y + 2}L${x - 3} ${y - 16}M${x + 2} ${y + 2}L${x + 8} ${y - 16}`, {
          stroke: stripes,
          width: 2.6,
        }),
      ]),
    ]);
  return {
    inside: group([
      rod('M-35-26V-74', c.biscuit, 3),
      solid(
        blob(
          [-34, -75],
          [-24, -77],
          [-14, -73],
          [-4, -74],
          [-7, -66],
          [-4, -58],
          [-14, -57],
          [-24, -61],
          [-34, -59],
        ),
        c.rose,
      ),
      solid(blob([-47, -34], [-20, -38], [20, -38], [47, -38], [30, -22], [-30, -22]), c.cocoa),
    ]),
    food: (left) =>
      group(
        remainingPart(
          [
            pillow(-17, -45, salmon, '#FFC9AF'),
            roll(4, -46, c.rose),
            pillow(26, -46, c.gold, '#FFE7A8'),
            roll(-26, -33, c.leaf),
            pillow(-3, -34, c.rose, c.blush),
            roll(20, -34, orange),
          ],
          left,
        ),
      ),
    bowl: solid('M-50-38C-48-28-30-26 0-26S44-28 50-42C50-16 36 0 20 0H-20C-36 0-48-16-50-38Z', c.wood, [
      path('M-60-22C-30-10 30-10 60-24M-60-10C-30 0 30 0 60-10', { stroke: c.cocoa, inkScale: 1.3 }),
    ]),
  };
}

function honeySalmon(): Dish {
  return {
    food: group([
      solid(
        blob([-38, -12], [-30, -28], [-8, -36], [18, -34], [37, -22], [39, -8], [24, 0], [-6, 0], [-30, -2]),
        salmon,
        [
          path(
            'M-26-40C-32-24-30-10-24 6M-10-44C-18-26-16-10-8 6M8-44C0-26 2-10 10 6M26-40C18-24 20-10 28 6',
            {
              stroke: '#FFC9AF',
              width: 3,
            },
          ),
        ],
      ),
      solid(
        blob(
          [-31, -24],
          [-12, -38],
          [16, -38],
          [36, -25],
          [32, -18],
          [26, -22],
          [20, -11],
          [14, -13],
          [10, -22],
          [-6, -24],
          [-10, -15],
          [-16, -16],
          [-18, -24],
          [-26, -18],
        ),
        c.honey,
      ),
      lemon({ x: -9, y: -38, scale: 0.98 }),
      lemon({ x: 11, y: -37, scale: 0.98 }),
      sprig({ x: 25, y: -27, turn: 22, scale: 0.9 }),
      gleam('M-25-25C-23-28-21-29-19-30'),
    ]),
  };
}

function rainbowTart(): Dish {
  const middle: Point = [0, -31];
  const rings: [string, number, number][] = [
    [c.rose, 24, 21],
    [orange, 18.6, 16],
    [c.gold, 13.4, 12],
    [c.leaf, 8.4, 8],
    [c.blue, 3.8, 4],
  ];
  return {
    food: group([
      solid(
        blob(
          ...ringOf(28, 33, middle).map(([x, y], i): Point =>
            i % 2 ? [x * 0.94, (y + 31) * 0.94 - 31] : [x, y],
          ),
        ),
        c.honey,
      ),
      path(oval(0, -31, 27.6), { fill: c.cream, stroke: ink }),
      ...rings.flatMap(([fill, distance, count]) => dots(fill, 3.3, ...ringOf(count, distance, middle))),
      circle(0, -31, 2.6, { fill: c.violet }),
    ]),
  };
}

function cheeseFondue(): Dish {
  const dish = bowl(red, { wide: 35, high: 34, foot: 18, inner: c.blush });
  const fork = (side: number) =>
    group([
      rod(`M${side * 8}-50L${side * 32}-75`, c.mist, 2.6),
      rod(`M${side * 26.5}-69L${side * 33}-76`, side > 0 ? c.violet : c.leaf, 4),
    ]);
  return {
    inside: group([
      rod('M-25-18L-30-2M25-18L30-2', c.slate, 4),
      place(flame(), { y: -1, scale: 0.5 }),
      place(dish.inside, { y: -17 }),
    ]),
    food: soup(
      c.gold,
      [
        ...[-16, 17, 4].map((x, i) => circle(x, -50 - i, 2.4, { fill: '#FFE9A8' })),
        fork(-1),
        fork(1),
        solid(blob([-17, -51], [-15, -63], [-4, -64], [-3, -51]), c.biscuit, [
          path('M-30-58H10V-40H-30Z', { fill: c.gold }),
        ]),
      ],
      { wide: 35, high: 51 },
    ),
    bowl: group([
      place(dish.bowl, { y: -17 }),
      solid(blob([7, -46], [20, -48], [21, -36], [18, -29], [14, -36], [11, -34], [8, -38]), c.gold, [], 1),
      solid(box(-36, -6, 72, 6, 3), c.slate),
    ]),
  };
}

function seafoodPaella(): Dish {
  const mussel = (x: number, y: number, turn: number) =>
    place(
      solid(blob([-10, 6], [-8, -7], [2, -13], [10, -6], [8, 6], [0, 9]), c.plum, [
        path(blob([-6, 4], [-4, -4], [2, -8], [6, -3], [4, 4], [0, 5]), { fill: c.honey }),
      ]),
      { x, y, turn },
    );
  const pan = pot(c.night, { wide: 41, high: 21, foot: 35, inner: c.slate });
  return {
    inside: pan.inside,
    food: group([
      solid(symmetricBlob([0, -38], [22, -34], [37, -21], [28, -12], [0, -10]), c.gold, [
        ...dots('#E9A63F', 1.2, [-28, -20], [-18, -28], [-8, -20], [2, -34], [12, -20], [27, -22]),
        ...dots(c.leaf, 2.6, [-21, -20], [4, -18], [20, -18]),
      ]),
      mussel(-25, -31, -20),
      mussel(26, -31, 22),
      shrimp({ x: -8, y: -37, turn: -24, scale: 0.84 }),
      place(lemon({ scale: 0.76 }), { x: 11, y: -38 }),
    ]),
    bowl: group([
      ...[-1, 1].map((side) => solid(box(side * 43 - 7, -20, 14, 9, 4.5), c.night)),
      pan.bowl,
      path('M-31-10C-14-6 14-6 31-10', { stroke: c.slate, inkScale: 1.4 }),
    ]),
  };
}

function cloudSouffle(): Dish {
  const ribs = [-30, -20, -10, 0, 10, 20, 30].map((x) => `M${x}-40V6`).join('');
  return {
    ...pot(c.milk, {
      wide: 36,
      high: 32,
      foot: 33,
      inner: c.cream,
      details: [path(ribs, { stroke: c.lilac, width: 2.4 })],
    }),
    food: group([
      solid('M-33-24V-48H33V-48V-24C20-16-20-16-33-24Z', '#FFE49A', [
        line('M-16-34H-8M6-38H16', c.honey, 1.3),
      ]),
      joined(
        [
          [-27, -52, 11],
          [27, -52, 11],
          [-14, -60, 14],
          [14, -60, 14],
          [0, -64, 13],
          [0, -54, 13],
        ].map(([x, y, r]) => ({ outline: oval(x, y, r), fill: c.honey })),
        0,
      ),
      path(
        blob(
          [-22, -62],
          [-10, -71],
          [0, -74],
          [10, -71],
          [22, -62],
          [16, -59],
          [10, -63],
          [3, -57],
          [-5, -62],
          [-12, -57],
        ),
        { fill: c.milk },
      ),
    ]),
  };
}

function crabSoup(): Dish {
  const dish = bowl(c.mist, {
    wide: 37,
    high: 38,
    foot: 18,
    inner: c.slate,
    details: [path('M-46-22C-20-12 20-12 46-22', { stroke: c.milk, width: 3 })],
  });
  return {
    inside: group([
      place(
        [
          solid(oval(0, -25, 6, 5.4), c.gold),
          solid('M-32 0C-31-28 31-28 32 0C32 5-32 5-32 0Z', c.mist),
          gleam('M-21-9C-18-14-14-17-9-18'),
        ],
        {
          x: 20,
          y: -44,
          turn: 42,
        },
      ),
      dish.inside,
    ]),
    food: soup(
      orange,
      [
        path('M-4-38C2-42 14-41 16-38', { stroke: c.cream, inkScale: 1.5 }),
        group([rod('M-13-36L-17-50', red, 6), claw({ x: -18, y: -58, turn: -12, scale: 1.05 })]),
      ],
      { wide: 37 },
    ),
    bowl: dish.bowl,
  };
}

function sundaeTower(): Dish {
  const scoop = (x: number, y: number, fill: string, r = 12.5) =>
    solid(
      blob(
        [x - r, y + 4],
        [x - r * 0.8, y - r * 0.6],
        [x, y - r],
        [x + r * 0.8, y - r * 0.6],
        [x + r, y + 4],
        [x + r * 0.5, y + 7],
        [x, y + 5],
        [x - r * 0.5, y + 7],
      ),
      fill,
    );
  const scoops = [
    scoop(-11, -41, c.mint),
    scoop(11, -41, c.violet),
    scoop(0, -54, c.blush),
    scoop(0, -66, c.cream, 10),
  ];
  return {
    inside: solid(oval(0, -36, 26, 5), glass),
    food: (left) =>
      group([
        ...(left === 1
          ? [
              rod('M15-46L27-70', c.mist, 1.6),
              line('M29-74V-80M33-71L38-74M33-66L38-63M24-74L21-78', c.gold, 1.5),
              place(path(star, { fill: c.gold }), { x: 28, y: -70, scale: 0.6 }),
            ]
          : []),
        ...remainingPart(scoops, left),
        ...(left === 1 ? [solid(oval(0, -76, 4.6, 4.4), c.rose, [], 0.8)] : []),
      ]),
    bowl: group([
      solid(
        'M-27-36C-20-30 20-30 27-36L13-14C10-10 6-10 5-8V-6C14-5 18-3 18 0H-18C-18-3-14-5-5-6V-8C-6-10-10-10-13-14Z',
        c.sky,
        [path('M-40-26C-14-18 14-18 40-26V-20C14-12-14-12-40-20Z', { fill: c.milk, opacity: 0.7 })],
      ),
      gleam('M-19-28L-14-19'),
    ]),
  };
}

function macaronTower(): Dish {
  const macaron = (x: number, y: number, fill: string) =>
    place(
      [
        solid('M-12-2H12C14 4 10 6 6 6H-6C-10 6-14 4-12-2Z', fill, [], 1.4),
        solid(box(-11, -4.6, 22, 5, 2.4), c.cream, [], 0.6),
        solid('M-12.6-4C-13-12-8-14 0-14S13-12 12.6-4C8-2-8-2-12.6-4Z', fill, [], 1.4),
      ],
      { x, y: y - 7 },
    );
  const tower = [
    macaron(-25, 0, c.blush),
    macaron(0, 0, c.gold),
    macaron(25, 0, c.sky),
    macaron(-13, -19, c.mint),
    macaron(13, -19, c.lilac),
    macaron(0, -38, c.blush),
  ];
  return { food: (left) => group(remainingPart(tower, left)) };
}

function sundayRoast(): Dish {
  const leg = group([
    joined([
      { outline: oval(30, -47, 4.4), fill: c.milk },
      { outline: oval(36, -42, 4.4), fill: c.milk },
      { outline: 'M20-36L30-48L36-42L26-30Z', fill: c.milk },
    ]),
    solid(blob([6, -16], [8, -30], [18, -38], [28, -32], [28, -20], [18, -10]), c.honey),
  ]);
  const potato = (x: number, y: number) => solid(oval(x, y, 9, 7), c.gold, [], 1.4);
  return {
    food: group([
      solid(symmetricBlob([0, -52], [18, -48], [29, -32], [29, -12], [18, -2], [0, 0]), '#EE9C50'),
      leg,
      place(leg, { flip: true }),
      sprig({ x: 0, y: -45, scale: 0.9 }),
      gleam('M-14-42C-11-45-9-46-6-46'),
      potato(-30, -7),
      potato(30, -7),
      potato(-13, -5),
      potato(13, -5),
      solid(oval(0, -6, 6), c.leaf, [], 1),
    ]),
  };
}

function starryPancakes(): Dish {
  const flat = (distance: number, y: number) =>
    roundedPolygon(
      9,
      ...ringOf(10, 1, [0, 0]).map(([x, dy], i): Point => [
        x * distance * (i % 2 ? 0.58 : 1),
        dy * distance * (i % 2 ? 0.58 : 1) * 0.56 + y,
      ]),
    );
  const cake = (y: number) => group([solid(flat(41, y + 5), c.biscuit), solid(flat(41, y), c.honey)]);
  return {
    food: group([
      cake(-22),
      cake(-31),
      cake(-40),
      path(flat(27, -40), { fill: c.gold, stroke: ink }),
      berry(-8, -41),
      berry(7, -42),
      berry(0, -49),
    ]),
  };
}

function goldenPastry(): Dish {
  const scales = [
    [-6, -7],
    [-6, 3],
    [2, -2],
    [2, 8],
    [10, -3],
    [10, 4],
  ]
    .map(([x, y]) => `M${x - 3} ${y - 5}C${x + 4} ${y - 4} ${x + 4} ${y + 4} ${x - 3} ${y + 5}`)
    .join('');
  return {
    food: group([
      place(
        [
          solid(blob([-8, -11], [2, -22], [13, -18], [12, -8]), c.honey),
          solid(fish, c.gold, [
            path('M-40-20H-16C-11-8-11 8-16 20H-40Z', { fill: c.honey }),
            line(scales, glaze, 1.3),
            line('M18-8L27-10M17 0H26M18 8L27 10', glaze, 1.3),
          ]),
          circle(-21, -3, 1.7, { fill: ink }),
        ],
        { x: 0, y: -22, scale: 1.32, squash: -0.04 },
      ),
      gleam('M-18-36C-12-39-7-40-1-40'),
    ]),
  };
}

function sunriseRice(): Dish {
  return {
    food: group([
      solid(blob([-39, -8], [-30, -16], [0, -18], [30, -16], [39, -8], [34, 0], [0, 1], [-34, 0]), c.milk, [
        line('M-32-5l3-1M-20-3l3 1M-4-4l3-1M12-3l3 1M28-5l3-1', c.mist),
      ]),
      solid('M-35-11C-34-40-18-54 0-54S34-40 35-11C24-5-24-5-35-11Z', c.gold, [
        path(oval(0, -7, 13, 13), { fill: c.rose }),
        path('M0-26V-37M-13-22L-20-32M13-22L20-32M-19-13L-28-18M19-13L28-18', { stroke: c.rose, width: 4.4 }),
      ]),
      gleam('M-24-36C-21-41-17-44-13-46'),
    ]),
  };
}

function gingerbreadHouse(): Dish {
  const pane = (x: number) =>
    group([
      path(box(x - 6, -26, 12, 12, 3), { fill: c.gold, stroke: c.milk, width: 2.4 }),
      line(`M${x}-26V-14M${x - 6}-20H${x + 6}`, c.milk),
    ]);
  return {
    food: group([
      solid(box(13, -62, 11, 24, 2), c.wood),
      solid(box(11, -65, 15, 7, 3.4), c.milk),
      solid(roundedPolygon(4, [-28, 0], [-28, -32], [0, -56], [28, -32], [28, 0]), '#C98350'),
      pane(-17),
      pane(17),
      solid('M-7 0V-16C-7-26 7-26 7-16V0Z', c.rose, [circle(3.4, -9, 1.4, { fill: c.gold })], 1),
      solid(
        blob(
          [-39, -29],
          [-20, -45],
          [0, -64],
          [20, -45],
          [39, -29],
          [35, -22],
          [28, -27],
          [23, -30],
          [17, -30],
          [12, -40],
          [5, -42],
          [0, -48],
          [-6, -42],
          [-11, -36],
          [-17, -37],
          [-22, -27],
          [-28, -28],
          [-34, -22],
        ),
        c.milk,
      ),
      ...dots(c.rose, 2.6, [-22, -36], [22, -36]),
      ...dots(c.leaf, 2.6, [-11, -46], [11, -46]),
      circle(0, -55, 2.6, { fill: c.gold }),
    ]),
  };
}

function chestnutLog(): Dish {
  return {
    food: group([
      solid('M-24-38H30C36-38 40-30 40-19S36 0 30 0H-24Z', chocolate, [
        line('M-10-32H8M14-30H30M-6-22H20M27-20H36M-8-11H6M12-10H32M-4-3H14', '#7A4C46', 1.6),
      ]),
      solid(oval(-24, -19, 15, 19), c.biscuit, [
        path('M-24-19C-24-23-18-23-18-18C-18-10-30-10-30-19C-30-31-14-31-13-18C-12-4-36-3-36-19', {
          stroke: chocolate,
          width: 2.8,
        }),
      ]),
      solid(
        blob([-8, -39], [6, -44], [24, -43], [36, -36], [32, -30], [24, -33], [18, -28], [10, -33], [0, -31]),
        c.milk,
      ),
      holly({ x: 13, y: -45, scale: 0.9 }),
    ]),
  };
}

function festiveRoast(): Dish {
  const cloves = [
    [-18, -22],
    [-6, -33],
    [6, -22],
    [18, -33],
    [-6, -12],
    [18, -12],
    [-19, -41],
    [6, -43],
    [28, -22],
  ] satisfies Point[];
  return {
    food: group([
      solid(
        blob([-33, -10], [-31, -34], [-14, -50], [12, -51], [31, -36], [34, -12], [20, -1], [-20, -1]),
        '#E27F62',
        [
          line(
            'M-60-20L0-74M-50-6L20-69M-34 4L40-62M-10 4L50-50M12 6L60-36M-40-54L26 6M-22-62L44-2M-4-66L60-10M-50-40L4 8',
            '#B9574C',
            1.2,
          ),
          ...dots(chocolate, 2, ...cloves),
        ],
      ),
      gleam('M-22-37C-18-42-14-44-9-45'),
      sprig({ x: 4, y: -46, turn: 12, scale: 0.95 }),
      lemon({ x: -26, y: -10, scale: 0.94 }, orange),
      lemon({ x: 27, y: -10, scale: 0.94 }, orange),
      lemon({ x: 1, y: -9, scale: 0.94 }, orange),
    ]),
  };
}

function snowballCake(): Dish {
  const flakes = [
    [-24, -16],
    [-18, -30],
    [-8, -44],
    [-12, -10],
    [-6, -24],
    [-27, -6],
    [6, -54],
    [-16, -40],
  ].map(([x, y], i) => `M${x} ${y}l${i % 2 ? 4 : 3} ${i % 2 ? 1 : -2}`);
  return {
    food: group([
      solid('M-36-8C-36-40-18-58 0-58S36-40 36-8C36-2 32 0 28 0H-28C-32 0-36-2-36-8Z', c.milk, [
        line(flakes.join(''), c.mist, 1.3),
        path('M2-52C18-50 29-34 30-6H2Z', { fill: c.rose, stroke: ink }),
        path('M2-37H27V-33H2ZM2-20H31V-16H2Z', { fill: c.cream }),
      ]),
      berry(-2, -60, 5.4, c.rose),
    ]),
  };
}

function salmonWreath(): Dish {
  const middle: Point = [0, -31];
  const rolls = ringOf(8, 22, middle).map(([x, y], i) =>
    place(
      solid(
        oval(0, 0, 10.4),
        salmon,
        [line('M1-1C-2-3-5 1-2 4C2 7 8 2 5-4C1-9-8-6-8 1', '#FFD0BD', 1.6)],
        1.4,
      ),
      { x, y, turn: i * 45 },
    ),
  );
  return {
    bites: [11, -5],
    food: group([
      ...ringOf(4, 27, middle, 0.5).map(([x, y], i) => sprig({ x, y, turn: 45 + i * 90, scale: 0.6 })),
      ...rolls,
      berry(-6, -56, 4.6, red),
      berry(5, -57, 4.6, red),
      berry(0, -49, 4.6, red),
    ]),
  };
}

function raclettePan(): Dish {
  const potato = (x: number, y: number, turn: number) =>
    place(solid(oval(0, 0, 12, 9.4), c.wood, [ellipse(0, -1, 9.6, 7, { fill: '#FFE9A8' })], 1), {
      x,
      y,
      turn,
    });
  const pan = pot(c.night, { wide: 34, high: 20, foot: 29, inner: c.slate });
  return {
    bites: [4, -18],
    inside: place(pan.inside, { x: -14 }),
    food: place(
      [
        solid(
          blob([-30, -20], [-24, -29], [-10, -33], [10, -33], [24, -29], [30, -20], [10, -12], [-10, -12]),
          c.gold,
        ),
        potato(-3, -37, -12),
        potato(-19, -28, -18),
        solid(
          blob(
            [0, -24],
            [3, -34],
            [9, -44],
            [19, -45],
            [24, -34],
            [30, -22],
            [22, -13],
            [-12, -13],
            [-8, -21],
          ),
          c.gold,
          [...dots('#E9A63F', 1.8, [14, -36], [10, -25], [21, -27])],
        ),
      ],
      { x: -14 },
    ),
    bowl: group([
      rod('M18-13L46-19', c.night, 5),
      rod('M32-16L46-19', c.wood, 6),
      place([pan.bowl, path('M-23-9C-10-5 10-5 23-9', { stroke: c.slate, inkScale: 1.4 })], { x: -14 }),
    ]),
  };
}

function midnightHotpot(): Dish {
  const carrot = (x: number, y: number, turn: number) =>
    place(solid(star, orange, [circle(0, 0, 1.6, { fill: c.gold })], 0.5), { x, y, turn, scale: 1.45 });
  const copper = '#DB8660';
  const dish = pot(copper, {
    wide: 39,
    high: 36,
    foot: 32,
    inner: c.biscuit,
    details: [path('M-50-20C-20-9 20-9 50-20', { stroke: c.gold, width: 3 })],
  });
  return {
    inside: dish.inside,
    food: (left) =>
      group([
        ...(left > 0.5
          ? [-20, 0, 20].map((x) => place(sign('steam'), { x, y: x ? -66 : -70, scale: 0.85 }))
          : []),
        soup(
          c.honey,
          [carrot(-21, -42, 10), shrimp({ x: 3, y: -47, turn: 128, scale: 0.9 }), carrot(24, -42, -14)],
          {
            wide: 39,
            high: 36,
          },
        )(left),
      ]),
    bowl: group([
      ...[-1, 1].map((side) => solid(box(side * 41 - 7, -30, 14, 10, 5), copper)),
      dish.bowl,
      gleam('M-31-25L-29-14'),
    ]),
  };
}

function hollyPudding(): Dish {
  return {
    food: group([
      solid(
        symmetricBlob([0, -56], [22, -50], [34, -28], [29, -8], [18, 0], [0, 0]),
        '#7E5048',
        dots(c.wood, 2, [-24, -20], [-14, -9], [2, -16], [16, -8], [25, -21], [-4, -5]),
      ),
      solid(
        blob(
          [-27, -37],
          [-18, -52],
          [0, -59],
          [18, -52],
          [27, -37],
          [26, -25],
          [20, -25],
          [17, -36],
          [8, -36],
          [6, -22],
          [-2, -22],
          [-5, -35],
          [-14, -35],
          [-17, -18],
          [-24, -19],
        ),
        c.milk,
      ),
      holly({ y: -58, scale: 0.94 }),
    ]),
  };
}
