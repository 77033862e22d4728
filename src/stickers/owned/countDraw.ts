import { markStickerDraw } from '@/room/state/room';
import { changeBook, stickerBook, type StickerBook } from '@/stickers/store/stickerBook';
import { today } from './drawFacts';

/** Before the book is here nothing can be drawn: the day's draws may be used already. */
export const isHere = (): boolean => stickerBook.get().unlockedStickersHydrated;

export const sinceRare = (): number => stickerBook.get().drawsSinceRare ?? 0;

/** Counted at once, so that a second tap finds the draw used. */
export function countDraw(change: Partial<StickerBook>) {
  void changeBook(change, markStickerDraw());
}

/** Testers want to see more than a day gives. */
export function devResetDailyDraws() {
  const none = { date: today(), used: 0 };
  if (isHere()) void changeBook({ batchDraws: none, targetedDraws: none });
}
