// Written by `npm run art`.
import type { MilestoneDef } from './types';
import type { Picture } from '@/ui/art/picture';
import { badgesArt as art } from '@/ui/art/badges.generated';

export const MILESTONES: readonly MilestoneDef[] = [
  { id: 'days-7', track: 'days', ladder: 'days', target: 7, coins: 50, items: ['keepsake-frame-paw'], hidden: false },
  { id: 'days-14', track: 'days', ladder: 'days', target: 14, coins: 75, items: ['keepsake-pot-quills'], hidden: false },
  { id: 'days-30', track: 'days', ladder: 'days', target: 30, coins: 100, items: ['keepsake-lantern-page'], hidden: false },
  { id: 'days-60', track: 'days', ladder: 'days', target: 60, coins: 150, items: ['hand-quill-big'], hidden: false },
  { id: 'days-100', track: 'days', ladder: 'days', target: 100, coins: 200, items: ['keepsake-tower-diaries'], hidden: false },
  { id: 'days-200', track: 'days', ladder: 'days', target: 200, coins: 300, items: ['onesie-drop-ink'], hidden: false },
  { id: 'days-365', track: 'days', ladder: 'days', target: 365, coins: 500, items: ['keepsake-tree-year'], hidden: false },
  { id: 'first-photo', track: 'firsts', target: 1, coins: 15, items: [], hidden: false },
  { id: 'first-voice-note', track: 'firsts', target: 1, coins: 15, items: [], hidden: false },
  { id: 'first-drawing', track: 'firsts', target: 1, coins: 15, items: [], hidden: false },
  { id: 'first-thanks-note', track: 'firsts', target: 1, coins: 15, items: [], hidden: false },
  { id: 'first-nollo-question', track: 'firsts', target: 1, coins: 15, items: [], hidden: false },
  { id: 'first-custom-sticker', track: 'firsts', target: 1, coins: 15, items: [], hidden: false },
  { id: 'first-backup', track: 'firsts', target: 1, coins: 30, items: [], hidden: false },
  { id: 'thanks-10', track: 'practice', ladder: 'thanks', target: 10, coins: 50, items: ['keepsake-jar-thanks'], hidden: false },
  { id: 'thanks-50', track: 'practice', ladder: 'thanks', target: 50, coins: 100, items: ['headgear-crown-flowers'], hidden: false },
  { id: 'thanks-100', track: 'practice', ladder: 'thanks', target: 100, coins: 200, items: ['keepsake-loveseat-heart'], hidden: false },
  { id: 'questions-10', track: 'practice', ladder: 'questions', target: 10, coins: 50, items: ['keepsake-cushion-question'], hidden: false },
  { id: 'questions-30', track: 'practice', ladder: 'questions', target: 30, coins: 100, items: ['hand-glass-magnifying'], hidden: false },
  { id: 'questions-50', track: 'practice', ladder: 'questions', target: 50, coins: 150, items: ['keepsake-globe-wonder'], hidden: false },
  { id: 'night-owl', track: 'hidden', target: 1, coins: 30, items: ['headgear-cap-night'], hidden: true },
  { id: 'early-bird', track: 'hidden', target: 1, coins: 30, items: ['keepsake-clock-sunrise'], hidden: true },
  { id: 'notebook-hopper', track: 'hidden', target: 3, coins: 30, items: ['keepsake-rug-pages'], hidden: true },
  { id: 'rooftop-cat', track: 'hidden', target: 1, coins: 30, items: ['keepsake-vane-rooftop'], hidden: true },
];

/** The special sticker that a first brings. */
export const MILESTONE_STICKERS: Readonly<Record<string, number>> = {
  'first-photo': 9003,
  'first-voice-note': 9004,
  'first-drawing': 9005,
  'first-thanks-note': 9006,
  'first-nollo-question': 9007,
  'first-custom-sticker': 9008,
  'first-backup': 9009,
};

export const MILESTONE_STAMPS: Readonly<Record<string, Picture>> = {
  'days-7': art['room/milestones/days-007'],
  'days-14': art['room/milestones/days-014'],
  'days-30': art['room/milestones/days-030'],
  'days-60': art['room/milestones/days-060'],
  'days-100': art['room/milestones/days-100'],
  'days-200': art['room/milestones/days-200'],
  'days-365': art['room/milestones/days-365'],
  'first-photo': art['room/milestones/first-photo'],
  'first-voice-note': art['room/milestones/first-voice-note'],
  'first-drawing': art['room/milestones/first-drawing'],
  'first-thanks-note': art['room/milestones/first-thanks-note'],
  'first-nollo-question': art['room/milestones/first-nollo-question'],
  'first-custom-sticker': art['room/milestones/first-custom-sticker'],
  'first-backup': art['room/milestones/first-backup'],
  'thanks-10': art['room/milestones/practice-thanks-10'],
  'thanks-50': art['room/milestones/practice-thanks-50'],
  'thanks-100': art['room/milestones/practice-thanks-100'],
  'questions-10': art['room/milestones/practice-questions-10'],
  'questions-30': art['room/milestones/practice-questions-30'],
  'questions-50': art['room/milestones/practice-questions-50'],
  'night-owl': art['room/milestones/hidden-night-owl'],
  'early-bird': art['room/milestones/hidden-early-bird'],
  'notebook-hopper': art['room/milestones/hidden-notebook-hopper'],
  'rooftop-cat': art['room/milestones/hidden-rooftop-cat'],
};
export const MILESTONE_TROPHY = art['room/milestones/trophy'];
