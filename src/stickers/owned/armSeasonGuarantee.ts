import { armSeasonGuarantee as arm } from '@/stickers/draws/seasonGuarantee';
import { CURRENT_STICKER_SEASON } from '@/stickers/season/seasons';
import { changeBook, stickerBook } from '@/stickers/store/stickerBook';

/** The next draw brings a sticker of the season: once, and only in the season that runs. */
export async function armSeasonGuarantee(season: string): Promise<void> {
  const { seasonGuarantee: held, unlockedStickersHydrated } = stickerBook.get();
  const seasonGuarantee = season === CURRENT_STICKER_SEASON.key ? arm(held, season) : held;
  if (seasonGuarantee === held) return;
  // A book that isn't here yet takes it over when it comes.
  if (unlockedStickersHydrated) await changeBook({ seasonGuarantee });
  else stickerBook.set((book) => ({ ...book, seasonGuarantee }));
}
