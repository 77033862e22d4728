import { useStickerCatalog } from '@/stickers/catalog/catalogState';
import { findStickerFromId } from '@/stickers/catalog/findStickerFromId';
import type { StickerRecord } from '@/stickers/catalog/records';

/** Most stickers are known before the catalog has loaded: they needn't fall unseen. */
export function useFindSticker(): (id: number) => StickerRecord | undefined {
  const { allStickersMap } = useStickerCatalog();
  return (id) => allStickersMap.get(id) ?? findStickerFromId(id);
}
