import type { Entry, Family } from '../machine/entry.ts';
import { colour as c, solid } from '../model/palette.ts';
import { box, group, path, type Shape } from '../model/shapes.ts';
import { feelings, replies } from './village/feelings.ts';
import { bandOf, bodyOf, bowOf, lidOf, loopsOf, papers, ribbons, swatchOf } from './village/gifts.ts';
import { bush, busStop, closedHouse, flowers, plot } from './village/street.ts';

const each = <T>(of: Record<string, T>, name: string, entry: (one: T) => Entry): Family =>
  Object.fromEntries(Object.entries(of).map(([id, one]) => [`village/${name}-${id}.webp`, entry(one)]));

/** The parts of a gift lie exactly on each other. */
const part = (draw: () => Shape): Entry => ({ size: [120, 114], view: { x: 0, y: 0, w: 120, h: 114 }, draw });

export const village: Family = {
  ...each(feelings, 'feeling', (draw) => ({ size: [64, 64], draw })),
  ...each(replies, 'reply', (draw) => ({ size: [48, 40], draw })),
  ...each(papers, 'gift-body', (paper) => part(() => bodyOf(paper))),
  ...each(papers, 'gift-lid', (paper) => part(() => lidOf(paper))),
  ...each(ribbons, 'gift-band', (ribbon) => part(() => bandOf(ribbon))),
  ...each(ribbons, 'gift-bow', (ribbon) => part(() => bowOf(ribbon))),
  ...each(papers, 'paper', (paper) => ({ size: [44, 44], draw: () => swatchOf(paper) })),
  ...each(ribbons, 'ribbon', (ribbon) => ({ size: [44, 36], draw: () => loopsOf(ribbon) })),
  'village/from-storage.webp': { size: [40, 40], draw: storage },
  'village/bus-stop.webp': { size: [96, 112], stand: 'bottom', draw: busStop },
  'village/free-plot.webp': { size: [84, 44], stand: 'bottom', draw: plot },
  'village/closed-house.webp': {
    size: [92, 110],
    stand: 'bottom',
    draw: () => closedHouse(['#E9E2F6', '#CFC4E8', '#C3B3EA']),
  },
  'village/closed-house-dark.webp': {
    size: [92, 110],
    stand: 'bottom',
    draw: () => closedHouse(['#4A4163', '#5E5380', '#7A6BA6']),
  },
  'village/bush.webp': { size: [30, 21], stand: 'bottom', draw: bush },
  'village/flowers.webp': { size: [22, 20], stand: 'bottom', draw: flowers },
};

/** What one has put away: a chest, a lamp shade looks out. */
function storage(): Shape {
  return group([
    solid('M-14-74H14L26-44H-26Z', c.gold),
    solid(box(-38, -46, 76, 46, 6), c.wood, [path('M-24-50V4M24-50V4', { stroke: c.honey, width: 6 })]),
    solid(box(-7, -38, 14, 14, 4), c.gold),
  ]);
}
