import { badgesArt } from '@/ui/art/badges.generated';
import type { Picture } from '@/ui/art/picture';
import type { MoodSticker } from '@/moods/stickers/moodStickers';

export const SPECIAL_TAB_ID = 900;
export const WELCOME_NOLLO_STICKER_ID = 9001;
export const NOLLO_AND_RUDUDI_STICKER_ID = 9002;

const sticker = (id: number, picture: Picture): MoodSticker => ({
  id,
  get fileName() {
    return picture.source;
  },
});

/** Nobody draws these: each is given for something. */
export const SPECIAL_STICKERS: readonly MoodSticker[] = [
  sticker(WELCOME_NOLLO_STICKER_ID, badgesArt['stickers/special/welcome-nollo']),
  sticker(NOLLO_AND_RUDUDI_STICKER_ID, badgesArt['stickers/special/nollo-and-rududi']),
  sticker(9003, badgesArt['stickers/special/milestone-first-photo']),
  sticker(9004, badgesArt['stickers/special/milestone-first-voice-note']),
  sticker(9005, badgesArt['stickers/special/milestone-first-drawing']),
  sticker(9006, badgesArt['stickers/special/milestone-first-thanks-note']),
  sticker(9007, badgesArt['stickers/special/milestone-first-nollo-question']),
  sticker(9008, badgesArt['stickers/special/milestone-first-custom-sticker']),
  sticker(9009, badgesArt['stickers/special/milestone-first-backup']),
  sticker(9010, badgesArt['stickers/special/mitten-hug-nollo-rududi']),
];

const specialIds: ReadonlySet<number> = new Set(SPECIAL_STICKERS.map(({ id }) => id));

export const withoutSpecial = (ids: readonly number[]): number[] => ids.filter((id) => !specialIds.has(id));
