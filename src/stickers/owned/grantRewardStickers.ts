import { loadStickerBook } from '@/stickers/store/stickerBook';
import { keepStickers } from './keepStickers';

/** Makes stickers the user's, and gives those that were new. Rejects while the sticker book can't be read. */
export async function grantRewardStickers(ids: readonly number[]): Promise<number[]> {
  if (!(await loadStickerBook())) throw new Error('The sticker book can’t be read');
  return keepStickers(ids, 'reward');
}
