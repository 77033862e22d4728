import { createTurns } from '@/app/runtime/createTurns';
import { stickerSettings } from '@/data/store/settings/stickers';

const inTurn = createTurns();

/** Makes stickers the user's, and gives those that were new. Rejects when the list of them can't be read. */
// TODO: the sticker book shows them as new, and celebrates a pack that they complete.
export const grantRewardStickers = (ids: readonly number[]): Promise<number[]> =>
  inTurn(async () => {
    const owned = await stickerSettings.readUnlockedStickersAsync();
    const fresh = Array.from(new Set(ids)).filter((id) => !owned.includes(id));
    if (fresh.length > 0) await stickerSettings.setUnlockedStickersAsync([...owned, ...fresh]);
    return fresh;
  });
