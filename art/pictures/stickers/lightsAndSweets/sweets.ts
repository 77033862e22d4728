import {
  alive,
  blob,
  blossom,
  circle,
  colour as c,
  ellipse,
  symmetricBlob,
  face,
  gleam,
  group,
  heart,
  ink,
  joined,
  leaf,
  line,
  transformPoints,
  oval,
  path,
  place,
  type Point,
  solid,
  tube,
  vessel,
} from '../../../model/pieces.ts';

const ball = (x: number, y: number, r = 17) =>
  group([
    solid(oval(x, y, r, r * 0.94), c.milk),
    gleam(`M${x - r * 0.55} ${y - r * 0.3}L${x - r * 0.3} ${y - r * 0.58}`),
  ]);
export const sweetDumplings = () =>
  group([
    alive(
      vessel('bowl', {
        fill: c.blue,
        filling: c.cream,
        inside: [
          ball(-28, -5, 18),
          ball(28, -5, 18),
          ball(-8, -24, 18),
          solid(oval(8, -7, 21, 19), c.milk, [
            path(symmetricBlob([0, -16], [13, -13], [17, -3], [11, 7], [0, 9]), {
              fill: '#5D4660',
              at: { x: 9, y: -4 },
            }),
            circle(4, -11, 2.4, { fill: c.cocoa }),
            circle(14, -8, 2, { fill: c.cocoa }),
          ]),
        ],
        pattern: [path('M-60-39H60', { stroke: c.sky, width: 5 })],
      }),
      { mood: { eyes: 'happy', mouth: 'laugh', cheeks: c.rose }, at: { x: 0, y: -25, scale: 0.84 } },
    ),
    line('M-34-82C-40-90-28-96-34-104M34-78C28-86 40-92 34-100', c.lilac, 2.2),
  ]);

export const mooncake = () => {
  const rim = Array.from({ length: 99 }, (_, i): Point => {
    const angle = ((i * 3 - 6) * Math.PI) / 180;
    const distance = 54 + 3.4 * Math.cos(angle * 12);
    return [Math.cos(angle) * distance, Math.sin(angle) * distance];
  });
  return group([
    solid(`M8-6L${rim.join('L')}Z`, c.honey, [
      path(oval(0, 0, 45), { stroke: '#DE8E43', inkScale: 1.4 }),
      ...Array.from({ length: 8 }, (_, i) =>
        place(path('M0-24C-9-30-9-40 0-43C9-40 9-30 0-24Z', { stroke: '#DE8E43', inkScale: 1.4 }), {
          turn: i * 45 + 22,
        }),
      ),
      path(oval(0, 0, 25), { fill: c.gold }),
    ]),
    face({ eyes: 'happy', mouth: 'cat', cheeks: c.rose }, { x: -5, y: 4, scale: 0.72 }),
    place(
      [
        solid('M-30 0C-30-8-28-30-24-36C-14-40 14-40 24-36C28-30 30-8 30 0C20 4-20 4-30 0Z', c.honey, [
          path('M-24-31H24L25-3H-25Z', { fill: '#8A5F76' }),
          circle(0, -16, 11, { fill: c.gold }),
        ]),
      ],
      { x: 47, y: -30, turn: 22, scale: 0.92 },
    ),
  ]);
};

export const riceCakes = () => {
  const cake = (fill: string, mark: string, mood: 'happy' | 'content' | 'loved') =>
    group([
      solid(symmetricBlob([0, -62], [28, -56], [47, -34], [51, -10], [38, 1], [0, 2]), fill, [
        path('M-49-12C-42-42-22-54 0-54C22-54 42-42 49-12', { stroke: mark, inkScale: 1.8 }),
      ]),
      face(mood, { y: -26, scale: 0.86 }),
    ]);
  return group([
    place(cake(c.milk, c.mist, 'happy'), { y: -50 }),
    place(cake(c.blush, c.rose, 'content'), { x: -48, y: 4, turn: -3 }),
    place(cake(c.mint, c.leaf, 'loved'), { x: 48, y: 4, turn: 3 }),
    place(
      [
        joined(
          [-78, -52, -26, 0, 26, 52, 78].map((turn) => ({
            outline: tube(
              transformPoints(
                [
                  [0, 0],
                  [14, 0],
                  [33, 0],
                ],
                { turn: turn - 90 },
              ),
              [8, 8, 4],
            ),
            fill: '#58AF84',
          })),
          0.8,
        ),
        solid(oval(0, 0, 7, 6), c.wood),
      ],
      { y: 12, scale: 0.8 },
    ),
  ]);
};

export const plateOfDates = () => {
  const date = (x: number, y: number, turn: number) =>
    place(
      solid(oval(0, 0, 18, 12), '#9A6656', [
        line('M-9-5C-4-8 4-8 8-6', c.biscuit, 1.6),
        line('M-6 3C0 5 6 4 10 1', '#6F463F', 1),
      ]),
      { x, y, turn },
    );
  return group([
    place(
      alive(vessel('glass', { filling: c.milk, full: 0.8 }), {
        mood: { eyes: 'open', mouth: 'smile', cheeks: c.blush },
        at: { x: 0, y: -36, scale: 0.66 },
      }),
      { x: 52, y: -2, scale: 1.12 },
    ),
    date(-52, -22, -12),
    date(-22, -21, 6),
    date(6, -22, -8),
    date(-38, -40, 14),
    date(-7, -40, -14),
    date(-23, -57, -4),
    solid(symmetricBlob([0, -13], [52, -15], [66, -17], [62, -6], [34, 4], [0, 5]), c.gold, [
      path('M-80-9C-30-3 30-3 80-9', { stroke: c.honey, width: 3 }),
    ]),
  ]);
};

export const sugarSkull = () => {
  const eye = (x: number, petals: string) =>
    group([
      blossom('round', petals, { x, y: -56, scale: 1.06 }),
      solid(oval(x, -56, 11), ink),
      circle(x - 3, -60, 3.6, { fill: c.milk }),
      circle(x + 4, -52, 1.8, { fill: c.milk }),
    ]);
  const curl = 'M-47-84C-41-94-30-88-34-81C-37-77-42-80-40-84';
  return group([
    solid(
      symmetricBlob(
        [0, -118],
        [32, -113],
        [56, -91],
        [60, -62],
        [50, -38],
        [36, -28],
        [34, -10],
        [24, 0],
        [0, 2],
      ),
      c.milk,
      [
        ...[-32, -17, 0, 17, 32].map((x, i) =>
          circle(x, -106 + Math.abs(x) * 0.24, 3.6, { fill: i % 2 ? c.gold : c.rose }),
        ),
        path('M0-84C-16-92-8-102 0-96C8-102 16-92 0-84Z', { fill: c.rose }),
        path(curl, { stroke: c.violet, inkScale: 1.6 }),
        place(path(curl, { stroke: c.mint, inkScale: 1.6 }), { flip: true }),
        ...[-10, 0, 10].map((x) => circle(x, -4, 2.2, { fill: x ? c.gold : c.rose })),
      ],
    ),
    eye(-27, c.rose),
    eye(27, c.violet),
    place(path(heart, { fill: ink }), { y: -36, scale: 0.9, turn: 180 }),
    ellipse(-25, -25, 5.4, 3.6, { fill: c.blush }),
    ellipse(25, -25, 5.4, 3.6, { fill: c.blush }),
    line('M-19-22C-10-10 10-10 19-22'),
    line('M-9-19V-12M0-17V-10M9-19V-12', ink, 0.9),
  ]);
};

export const harvestPie = () =>
  group([
    solid('M-66-48C-60-86-30-98 0-98C30-98 60-86 66-48Z', c.rose, [
      path(
        'M-74-64L-8-110M-54-40L34-110M-24-40L62-96M8-40L78-82M74-64L8-110M54-40L-34-110M24-40L-62-96M-8-40L-78-82',
        { stroke: '#C98A4B', width: 13 },
      ),
      path(
        'M-74-64L-8-110M-54-40L34-110M-24-40L62-96M8-40L78-82M74-64L8-110M54-40L-34-110M24-40L-62-96M-8-40L-78-82',
        { stroke: c.gold, width: 9.6 },
      ),
    ]),
    leaf(c.honey, { x: 2, y: -92, turn: -32, scale: 0.96 }),
    leaf(c.honey, { x: -2, y: -92, turn: 32, flip: true, scale: 0.96 }),
    solid(oval(0, -93, 6), c.rose),
    joined(
      Array.from({ length: 9 }, (_, i) => ({ outline: oval(i * 17 - 68, -47, 11.4, 10), fill: c.honey })),
    ),
    alive(
      solid('M-72-42H72L56-5C54 0 50 2 45 2H-45C-50 2-54 0-56-5Z', c.plum, [
        path('M-80-38H80', { stroke: c.violet, width: 7 }),
      ]),
      {
        mood: { eyes: 'happy', mouth: 'smile', cheeks: c.rose },
        at: { x: 0, y: -22, scale: 0.82 },
      },
    ),
  ]);

export const sproutDish = () =>
  group([
    joined(
      Array.from({ length: 17 }, (_, i) => {
        const x = i * 6 - 48;
        const lean = x * 0.62 + (i % 3) * 4 - 4;
        return {
          outline: tube(
            [
              [x * 0.8, -30],
              [x * 0.8, -64],
              [x * 0.8 + lean * 0.4, -92],
              [x * 0.8 + lean, -116 - (i % 3) * 8],
            ],
            [9, 9, 8, 0],
          ),
          fill: i % 2 ? c.leaf : '#8FD3AE',
        };
      }),
      1,
    ),
    solid(symmetricBlob([0, -66], [30, -68], [44, -70], [45, -57], [30, -54], [0, -52]), c.rose),
    place(
      [
        solid(blob([0, 0], [-14, -13], [-27, -8], [-26, 7], [-12, 9]), c.rose),
        solid(blob([0, 0], [14, -13], [27, -8], [26, 7], [12, 9]), c.rose),
        solid('M-2 4L-14 26L-4 24L2 6Z', c.rose),
        solid('M2 4L14 26L4 24L-2 6Z', c.rose),
        solid(oval(0, 1, 6), c.rose),
      ],
      { y: -60 },
    ),
    alive(
      solid('M-62-36H62C62-14 44 2 26 2H-26C-44 2-62-14-62-36Z', c.cream, [
        path('M-70-31H70', { stroke: c.gold, width: 7 }),
      ]),
      {
        mood: { eyes: 'happy', mouth: 'cat', cheeks: c.rose },
        at: { x: 0, y: -17, scale: 0.74 },
      },
    ),
  ]);
