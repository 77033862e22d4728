import type { Family } from '../machine/entry.ts';

const words =
  'heart poo bread donut flower rainbow cherry coffee egg bulb note soccer cake check think clock magnify gift music star calendar saturn';

export const emoji: Family = Object.fromEntries(
  words.split(' ').map((word) => [`mood/basic/emoji-${word}.png`, { size: [120, 120] }]),
);
