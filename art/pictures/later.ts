import type { Family } from '../machine/entry.ts';

/** Pictures whose screens aren't built yet. When one is drawn, it moves to the family of its screen. */
const plain = (folder: string, size: [number, number], names: string): Family =>
  Object.fromEntries(
    names
      .trim()
      .split(/\s+/)
      .map((name) => [`${folder}/${name}.webp`, { size }]),
  );

export const later: Family = {
  'decorate-icon-thanks.webp': { size: [36, 36] },
  ...plain('nollo-care/play', [44, 44], 'wand'),
  ...plain(
    'room/fitting',
    [90, 90],
    'fitting-rail fitting-mirror fitting-plant fitting-basket fitting-stool fitting-rug',
  ),
  ...plain(
    'room/reward',
    [280, 268],
    'gift-open gift-home-rays gift-rays gift-burst gift-sparkle gift-ribbon-lid',
  ),
  ...plain('room/reward', [17.5, 16.75], 'gift-ribbon-bow-left gift-ribbon-bow-right'),
  ...plain('shop', [150, 120], 'shop-mirror shop-desk shop-rug shop-cauldron'),
  ...plain('stickers/season/2026-winter', [186, 187.75], 'box box-body box-body-open box-lid'),
};
