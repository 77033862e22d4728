import type { Family } from '../machine/entry.ts';

/** Pictures whose screens aren't built yet. When one is drawn, it moves to the family of its screen. */
export const later: Family = {
  'nollo-care/play/wand.webp': { size: [44, 44] },
};
