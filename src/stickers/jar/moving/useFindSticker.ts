import { useStickerCatalog } from '@/stickers/catalog/catalogState';
import { findStickerFromId } from '@/stickers/catalog/findStickerFromId';
import type { StickerRecord } from '@/stickers/catalog/records';

/**
 * Returns a function that finds a sticker by its id. Most are found before the catalog has loaded, so they are visible
 * from the start.
 */
export function useFindSticker(): (id: number) => StickerRecord | undefined {
  const { allStickersMap } = useStickerCatalog();
  return (id) => allStickersMap.get(id) ?? findStickerFromId(id);
}
