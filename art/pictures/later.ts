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
  ...plain('nollo-care', [40, 40], 'ic-feed-donut ic-pet ic-play ic-gift ic-home'),
  ...plain('nollo-care/play', [44, 44], 'pom bubble ball wand'),
  'nollo-care/play/laser.webp': { size: [256, 136], density: 1 },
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
  ...plain('room/season', [44, 38.6], 'day-chest sticker-box-closed sticker-box-open'),
  ...plain(
    'room/milestones',
    [88, 88],
    `days-007 days-014 days-030 days-060 days-100 days-200 days-365 first-photo first-voice-note first-drawing
    first-thanks-note first-nollo-question first-custom-sticker first-backup practice-thanks-10 practice-thanks-50
    practice-thanks-100 practice-questions-10 practice-questions-30 practice-questions-50 hidden-night-owl
    hidden-early-bird hidden-notebook-hopper hidden-rooftop-cat trophy`,
  ),
  ...plain('shop', [150, 120], 'shop-mirror shop-desk shop-rug shop-cauldron'),
  ...plain('recap', [80, 80], 'share-coffee diary-page tile-longest tile-photos'),
  ...plain('stickers/season/2026-winter', [186, 187.75], 'box box-body box-body-open box-lid'),
  ...plain(
    'stickers/special',
    [160, 160],
    `welcome-nollo nollo-and-rududi milestone-first-photo milestone-first-voice-note milestone-first-drawing
    milestone-first-thanks-note milestone-first-nollo-question milestone-first-custom-sticker milestone-first-backup
    mitten-hug-nollo-rududi`,
  ),
};
