import { useStickerCatalog } from '@/stickers/catalog/catalogState';
import { useStickerBook } from '@/stickers/store/stickerBook';
import { stickerSlotFromCatalog, type StickerSlot } from './bookSlots';

/** Where the sticker sits in the book; it follows what the user collects. */
export function useStickerSlot(stickerId: number | null | undefined): StickerSlot | null {
  const { tabData, allStickers } = useStickerCatalog();
  const { unlockedStickers } = useStickerBook();
  if (stickerId === null || stickerId === undefined) return null;
  return stickerSlotFromCatalog(tabData, allStickers, new Set(unlockedStickers), stickerId);
}
