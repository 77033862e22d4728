import {
  BASIC_MOOD_STICKERS,
  CAT_FRIEND_MOOD_STICKERS,
  CAT_MOOD_STICKERS,
} from '@/moods/stickers/moodStickers';
import { findDrawnSticker } from './drawnStickers';
import type { StickerRecord } from './records';
import { SPECIAL_STICKERS } from './specialStickers';

export type { StickerRecord } from './records';

const stickers = new Map<number, StickerRecord>(
  [...CAT_MOOD_STICKERS, ...BASIC_MOOD_STICKERS, ...CAT_FRIEND_MOOD_STICKERS, ...SPECIAL_STICKERS].map(
    (record) => [record.id, record],
  ),
);

/** All that it takes to show a sticker, at once. Names and tiers are the catalog's. */
export function findStickerFromId(id: number | null | undefined): StickerRecord | undefined {
  if (!id) return undefined;
  const known = stickers.get(id) ?? findDrawnSticker(id);
  // Each time the same object, which lists and screens can compare.
  if (known) stickers.set(id, known);
  return known;
}
