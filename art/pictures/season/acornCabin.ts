import { picture } from '../../model/cat.ts';
import {
  blob,
  box,
  circle,
  colour as c,
  evenBlob,
  group,
  ink,
  line,
  oval,
  pair,
  path,
  place,
  rod,
  solid,
} from '../../model/pieces.ts';
import type { Shape } from '../../model/pieces.ts';
import { acorn, drawings as pieces, leaf, scales } from '../room/acornCabin.ts';
import { arch } from '../room/everyday.ts';

const sage = '#B5DBC0';
const rust = '#E08D62';

/** The acorn bed from the front and above: more of its cap, more of its quilt. */
export const bed = (): Shape =>
  group([
    solid('M-5-126C-6-132-4-134 1-134C6-134 6-132 5-126Z', c.wood, [], 1),
    solid('M-64-66C-74-106-44-129 0-129C44-129 74-106 64-66Z', c.cocoa, [scales(-78, 78, -125, -70, 17)]),
    leaf(52, 15, sage, c.leaf, { x: -6, y: -76, turn: -80 }),
    leaf(52, 15, sage, c.leaf, { x: 6, y: -76, turn: 80 }),
    solid('M-70-8V-62C-70-74-62-78-50-78H50C62-78 70-74 70-62V-8Z', c.honey, [
      path('M-76-84H76V-62Q63-53 50-62T25-62T0-62T-25-62T-50-62T-76-62Z', { fill: c.cream }),
      ...[-48, -16, 16, 48].map((x) =>
        path(blob([x, -51], [x - 5, -45], [x, -37], [x + 5, -45]), { fill: c.gold }),
      ),
      ...[-32, 0, 32].map((x) =>
        path(blob([x, -34], [x - 5, -28], [x, -20], [x + 5, -28]), { fill: c.gold }),
      ),
    ]),
    solid(
      'M-73-4V-14C-73-20-69-22-63-21C-40-16 40-16 63-21C69-22 73-20 73-14V-4C73-1 71 0 68 0H58C55 0 54-1 53-4H-53C-54-1-55 0-58 0H-68C-71 0-73-1-73-4Z',
      c.wood,
    ),
  ]);

/** Curtains before the last light. */
export const window = (): Shape => {
  const curtain = solid(
    'M2-61C-12-59-24-50-26-36V-9H-15C-14-15-15-19-20-23C-10-30-1-42 2-61Z',
    c.honey,
    [line('M-8-56C-11-42-16-32-23-26M-20-20V-10', '#E8A255', 1.2)],
    1,
  );
  return group([
    solid(arch(29, -62, -5), c.wood),
    path(arch(22.5, -55, -9), { fill: c.gold, stroke: ink }),
    group(
      [
        circle(0, -15, 11, { fill: '#FFF0C4' }),
        path('M-30-15C-18-21-8-15 0-17S20-22 30-15V0H-30Z', { fill: c.honey }),
      ],
      { clip: arch(22.5, -55, -9) },
    ),
    path('M0-55V-9M-22-31H22', { stroke: c.wood, width: 3.4 }),
    group([pair(curtain)], { clip: arch(24.4, -57, -7) }),
    solid(box(-31, -9, 62, 9, 4.5), c.wood),
  ]);
};

/** The suit, and an acorn that it reads like a diary. */
export const nollo = (): Shape =>
  picture({
    pose: 'hug',
    expression: 'content',
    outfit: ['onesie-acorn-squirrel'],
    prop: acorn({ y: -15, scale: 1.05 }),
  });

/** A hat box; its lid is the cap of an acorn. */
export const boxBody = (): Shape =>
  group([
    solid('M-24-30V-8C-24-2-14 0 0 0S24-2 24-8V-30Z', c.honey, [
      path('M-30-15C-12-9 12-9 30-15V-8C12-2-12-2-30-8Z', { fill: c.cream }),
    ]),
    solid(oval(0, -30, 24, 5.4), c.cocoa),
  ]);
export const boxLid = (): Shape =>
  group([
    rod('M0-44C0-48 2-50 5-51', c.wood, 3.6),
    solid(evenBlob([0, -48], [13, -46], [26, -35], [27, -27], [14, -23], [0, -22]), c.cocoa, [
      scales(-32, 32, -46, -24, 10),
    ]),
  ]);

/** All that a first night in the cabin needs. */
export const welcomeBox = (): Shape =>
  group([
    place(pieces['acorn-cabin-window-curtain-arch'](), { x: 18, y: -62, scale: 0.6, turn: 7 }),
    place(
      solid(blob([-46, -40], [-44, -66], [-30, -76], [-12, -72], [0, -60], [2, -40]), c.cream, [
        line('M-50-60H10M-50-50H10M-34-80V-40M-18-80V-40', c.honey, 1.6),
      ]),
      {},
    ),
    solid('M-50-48H50L43-6C42-2 40 0 36 0H-36C-40 0-42-2-43-6Z', c.biscuit, [
      line('M-60-36H60M-60-24H60M-60-12H60M-30-50L-26 0M-10-50L-9 0M10-50L9 0M30-50L26 0', c.wood, 1),
    ]),
    solid(box(-54, -54, 108, 11, 5.5), c.biscuit),
  ]);

const maple =
  'M0-14C2-11 4-9 6-9C8-10 9-9 9-6C12-7 15-7 15-5C14-2 11 0 11 2C11 4 8 5 5 6C3 7 1 7 0 8C-1 7-3 7-5 6C-8 5-11 4-11 2C-11 0-14-2-15-5C-15-7-12-7-9-6C-9-9-8-10-6-9C-4-9-2-11 0-14Z';
export const mapleLeaf = (): Shape =>
  group([
    rod('M0 5V13', c.cocoa, 1.2),
    solid(maple, c.honey, [line('M0 6V-8M0 5L-9-3M0 5L9-3', rust, 0.8)], 1),
  ]);
export const oakLeaf = (): Shape =>
  group([
    rod('M0 10V16', c.wood, 1.2),
    solid(
      evenBlob([0, -15], [5, -13], [5, -9], [9, -8], [9, -3], [6, -1], [9, 2], [7, 7], [3, 8], [0, 11]),
      c.cocoa,
      [line('M0 10V-9M0 0L5-4M0 0L-5-4M0 6L5 3M0 6L-5 3', c.wood, 0.7)],
      1,
    ),
  ]);
export const smallAcorn = (): Shape => acorn({});
