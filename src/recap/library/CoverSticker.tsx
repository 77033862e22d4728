import { StickerImage } from '@/stickers/art/StickerImage';
import { findStickerFromId } from '@/stickers/catalog/findStickerFromId';
import { resolveCoverSticker } from '@/streaks/days/coverSticker';

/** Without a sticker that is known, the one of days without any. */
export const CoverSticker = ({ id, size }: { id?: number; size: number }) => (
  <StickerImage
    stickerObj={resolveCoverSticker(id, findStickerFromId)}
    style={{ width: size, height: size }}
  />
);
