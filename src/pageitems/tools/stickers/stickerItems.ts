import type { PageItem, Point } from '@/data/items/types';
import { DEFAULT_ROTATION, DEFAULT_SCALE } from '@/pageitems/layer/defaultPlacement';
import type { StickerRecord } from '@/stickers/catalog/records';

const placed = (position: Point, authoredContentWidth: number) => ({
  position,
  authoredContentWidth,
  isNew: true,
  scale: DEFAULT_SCALE,
  rotation: DEFAULT_ROTATION,
});

/** Built-in art has another address on each device: the id finds it. */
export function newSticker(sticker: StickerRecord, position: Point, contentWidth: number): PageItem {
  const { id, fileName, fromServer } = sticker;
  const stickerObj = typeof fileName === 'string' ? { id, fileName, fromServer } : { id };
  return { stickerObj, ...placed(position, contentWidth) };
}

/** A sticker that the user made, by its file. */
export const newOwnSticker = (imageUri: string, position: Point, contentWidth: number): PageItem => ({
  isCustom: true,
  imageUri,
  ...placed(position, contentWidth),
});
