import {
  alive,
  withSignsAround,
  blob,
  box,
  cloth,
  colour as c,
  container,
  ellipse,
  symmetricBlob,
  face,
  gleam,
  group,
  joined,
  leaf,
  line,
  type Mood,
  oval,
  path,
  pattern,
  place,
  type Place,
  rod,
  solid,
  vessel,
} from '../../../model/pieces.ts';

export const proudPumpkin = () =>
  group([
    rod('M8-80C22-104 44-88 34-78C26-72 22-84 32-90', c.leaf, 3),
    joined([
      { outline: oval(-32, -38, 26, 36), fill: c.honey },
      { outline: oval(32, -38, 26, 36), fill: c.honey },
      { outline: oval(0, -39, 32, 39), fill: '#FBB970' },
    ]),
    solid(blob([-7, -72], [-5, -86], [-12, -96], [0, -98], [7, -86], [8, -72]), c.wood),
    leaf(c.leaf, { x: -4, y: -78, turn: 200 }),
    face('proud', { x: 0, y: -38, scale: 1.02 }),
    gleam('M-50-44C-49-52-45-58-40-62'),
  ]);

export const soupInPumpkin = () =>
  withSignsAround(
    group([
      joined([
        { outline: oval(-36, -34, 28, 32), fill: c.honey },
        { outline: oval(36, -34, 28, 32), fill: c.honey },
        { outline: symmetricBlob([0, -66], [26, -64], [36, -34], [24, -4], [0, 0]), fill: '#FBB970' },
      ]),
      solid(oval(0, -64, 43, 14), c.cream),
      solid(oval(0, -62, 34, 9), c.gold, [line('M-20-63C-14-67-6-67-2-63', c.cream, 1.6)]),
      rod('M16-61L50-102', c.slate, 5),
      solid(oval(52, -105, 8, 10), c.slate),
      face('cozy', { y: -31, scale: 0.9 }),
      gleam('M-56-38C-55-45-52-50-48-53'),
    ]),
    'steam',
    2,
    { from: -112, to: -92 },
  );

const apple = (fill: string, at: Place) =>
  place(
    [
      line('M0-14C0-20 3-24 7-26', c.wood, 2.6),
      solid(
        blob(
          [0, -15],
          [10, -19],
          [20, -9],
          [17, 10],
          [7, 16],
          [0, 14],
          [-7, 16],
          [-17, 10],
          [-20, -9],
          [-10, -19],
        ),
        fill,
      ),
      gleam('M-13-3C-13-8-10-11-8-12'),
    ],
    at,
  );
export const appleBasket = () =>
  group([
    rod('M-44-46C-44-128 44-128 44-46', c.wood, 6),
    apple(c.rose, { x: -2, y: -78 }),
    apple(c.leaf, { x: -27, y: -64, turn: -16 }),
    apple(c.rose, { x: 28, y: -64, turn: 10, flip: true }),
    apple(c.rose, { x: -14, y: -54, turn: -6 }),
    apple(c.leaf, { x: 11, y: -54, turn: 8 }),
    container('basket', { fill: c.honey }),
    ellipse(0, -21, 29, 14, { fill: c.honey }),
    face('grateful', { y: -25, scale: 0.72 }),
  ]);

/** A piece of bark that is curled from both sides. */
const cinnamonStick = (high: number, r = 10) =>
  group([
    joined([-r, r].map((x) => ({ outline: box(x - r, -high, r * 2, high, 5), fill: '#D08C5E' }))),
    line(`M0-${high}V-4`, '#A4674A', 1.4),
    ...[-r, r].map((x) =>
      solid(oval(x, -high, r, r * 0.62), '#8E5B4C', [
        path(oval(x, -high, r * 0.45, r * 0.26), { fill: '#D08C5E' }),
      ]),
    ),
  ]);

export const cinnamonSticks = () =>
  group([
    place(cinnamonStick(96), { x: -30, turn: -13 }),
    place(cinnamonStick(90), { x: 30, turn: 14 }),
    cinnamonStick(106, 16),
    ellipse(0, -62, 15, 16, { fill: '#D08C5E' }),
    face('happy', { y: -66, scale: 0.68 }),
    solid(box(-40, -38, 80, 13, 6), c.rose),
    place(cloth('bow', { fill: c.rose }), { y: -31, scale: 0.66 }),
  ]);

export const cornCob = () =>
  place(
    [
      solid(blob([0, 4], [-30, -14], [-46, -50], [-40, -84], [-26, -62], [-14, -30]), c.leaf),
      alive(
        solid(symmetricBlob([0, -116], [14, -110], [28, -84], [31, -48], [22, -10], [0, 0]), c.gold, [
          path(
            'M-18-130V20M-6-130V20M6-130V20M18-130V20M-40-104H40M-40-92H40M-40-80H40M-40-68H40M-40-56H40M-40-44H40M-40-32H40',
            { stroke: '#F0B75A', inkScale: 1.1 },
          ),
        ]),
        { mood: 'happy', calm: true, at: { x: 0, y: -66, scale: 0.76 } },
      ),
      solid(blob([0, 6], [-22, -6], [-40, -34], [-42, -62], [-22, -40], [0, -12]), c.leaf, [
        line('M-2 2C-16-10-28-28-38-54', c.mint, 1.3),
      ]),
      solid(blob([-6, 6], [24, -2], [50, -28], [58, -66], [36, -48], [6, -20]), c.mint, [
        line('M0 4C22-8 40-28 52-58', c.leaf, 1.3),
      ]),
    ],
    { turn: 14 },
  );

export const grapeBunch = () =>
  group([
    rod('M0-88C0-104 8-110 18-110', c.wood, 5),
    ...(
      [
        [-42, -78],
        [42, -78],
        [-22, -88],
        [22, -88],
        [0, -90],
        [-36, -54],
        [36, -54],
        [-24, -30],
        [24, -30],
        [-11, -12],
        [12, -13],
        [1, 4],
      ] as const
    ).flatMap(([x, y]) => [
      solid(oval(x, y, 15.6), c.plum),
      gleam(`M${x - 9} ${y - 3}C${x - 8} ${y - 7} ${x - 6} ${y - 9} ${x - 3} ${y - 10}`),
    ]),
    solid(oval(0, -54, 29), c.violet),
    face('happy', { y: -56, scale: 0.74 }),
    gleam('M-21-62C-19-68-15-73-10-75'),
    place(leaf(c.leaf), { x: -1, y: -92, turn: 200, scale: 1.3 }),
  ]);

const pear = (fill: string, mood: Mood) =>
  group([
    rod('M0-98C0-106 3-112 8-115', c.wood, 4),
    leaf(c.leaf, { x: 3, y: -106, turn: 8, scale: 0.8 }),
    solid(
      symmetricBlob([0, -100], [14, -95], [20, -78], [27, -58], [39, -38], [37, -14], [18, 0], [0, -1]),
      fill,
    ),
    face(mood, { y: -36, scale: 0.84 }),
  ]);
export const pearPair = () =>
  group([
    place(pear(c.gold, 'content'), { x: 42, turn: -7 }),
    place(pear('#A9D98F', 'loved'), { x: -36, turn: 7 }),
  ]);

export const jamDay = () =>
  group([
    vessel('jar', { filling: c.rose, full: 0.92 }),
    solid(
      blob(
        [-34, -76],
        [-38, -68],
        [-24, -71],
        [-12, -65],
        [0, -70],
        [12, -65],
        [24, -71],
        [38, -68],
        [34, -76],
        [30, -96],
        [0, -100],
        [-30, -96],
      ),
      c.cream,
      pattern('checks', c.rose),
    ),
    solid(box(-31, -83, 62, 8, 4), c.gold),
    face('proud', { y: -36, scale: 0.84 }),
    place(
      [
        rod('M0 0V-54', c.slate, 5),
        solid(symmetricBlob([0, 0], [11, 6], [13, 20], [0, 32]), c.slate),
        solid(
          blob([-9, 12], [0, 8], [10, 12], [11, 22], [8, 30], [7, 42], [1, 44], [0, 32], [-7, 28]),
          c.rose,
        ),
      ],
      { x: 57, y: -54, turn: 16 },
    ),
    solid(blob([36, 2], [46, -6], [60, -5], [68, 2], [54, 6]), c.rose),
  ]);
