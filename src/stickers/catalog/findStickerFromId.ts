import { BASIC_MOOD_STICKERS, CAT_FRIEND_MOOD_STICKERS, CAT_MOOD_STICKERS } from './moodStickers';
import type { StickerRecord } from './records';
import { SPECIAL_STICKERS } from './specialStickers';
import { findUnpackedSticker } from './unpackedStickers';

export type { StickerRecord } from './records';

const stickers = new Map<number, StickerRecord>(
  [...CAT_MOOD_STICKERS, ...BASIC_MOOD_STICKERS, ...CAT_FRIEND_MOOD_STICKERS, ...SPECIAL_STICKERS].map(
    (record) => [record.id, record],
  ),
);

/** Finds a sticker's picture without waiting for the catalog, which adds names and tiers. */
export function findStickerFromId(id: number | null | undefined): StickerRecord | undefined {
  if (!id) return undefined;
  const known = stickers.get(id) ?? findUnpackedSticker(id);
  // Cached, so that the same id always gives the same object.
  if (known) stickers.set(id, known);
  return known;
}
