import { badgesArt } from '@/ui/art/badges.generated';
import { moodSticker, type MoodSticker } from './moodStickers';

export const SPECIAL_TAB_ID = 900;
export const WELCOME_NOLLO_STICKER_ID = 9001;
export const NOLLO_AND_RUDUDI_STICKER_ID = 9002;

/** Stickers that aren't among the prizes of the daily draw. Each of them is a reward for something. */
export const SPECIAL_STICKERS: readonly MoodSticker[] = [
  moodSticker(WELCOME_NOLLO_STICKER_ID, badgesArt['stickers/special/welcome-nollo']),
  moodSticker(NOLLO_AND_RUDUDI_STICKER_ID, badgesArt['stickers/special/nollo-and-rududi']),
  moodSticker(9003, badgesArt['stickers/special/milestone-first-photo']),
  moodSticker(9004, badgesArt['stickers/special/milestone-first-voice-note']),
  moodSticker(9005, badgesArt['stickers/special/milestone-first-drawing']),
  moodSticker(9006, badgesArt['stickers/special/milestone-first-thanks-note']),
  moodSticker(9007, badgesArt['stickers/special/milestone-first-nollo-question']),
  moodSticker(9008, badgesArt['stickers/special/milestone-first-custom-sticker']),
  moodSticker(9009, badgesArt['stickers/special/milestone-first-backup']),
  moodSticker(9010, badgesArt['stickers/special/mitten-hug-nollo-rududi']),
];

const specialIds: ReadonlySet<number> = new Set(SPECIAL_STICKERS.map(({ id }) => id));

export const withoutSpecial = (ids: readonly number[]): number[] => ids.filter((id) => !specialIds.has(id));
