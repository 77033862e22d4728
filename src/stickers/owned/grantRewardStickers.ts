import { needStickerBook } from '@/stickers/store/stickerBook';
import { keepStickers } from './keepStickers';

/** Makes stickers the user's, and gives those that were new. Rejects while the sticker book can't be read. */
export async function grantRewardStickers(ids: readonly number[]): Promise<number[]> {
  await needStickerBook();
  return keepStickers(ids, 'reward');
}
