import type { Family } from '../machine/entry.ts';

export const tokens: Family = {
  'room/room-coin.webp': { size: [74, 75] },
  'streak.png': { size: [60, 60] },
  'streak/flame-hero.webp': { size: [60, 60] },
  'streak/flame-dot.webp': { size: [24, 24] },
  'streak/flame-sheet.webp': { size: [40, 40] },
  'celebrate-effect.gif': { size: [180, 180], density: 2 },
  'spinner.gif': { size: [36, 36] },
};
