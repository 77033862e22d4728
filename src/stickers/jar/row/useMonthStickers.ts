import { useEntries } from '@/data/entries/entriesState';
import { noteDay } from '@/data/entries/entryDays';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';
import { selectStickerJarData } from '../core/monthData';
import { useFindSticker } from '../moving/useFindSticker';

/** Returns the stickers of this month's entries for the jar. There are none until the entries have been read. */
export function useMonthStickers() {
  const today = useLocalDateString();
  const allNotes = useEntries((diary) => diary.allNotes);
  const isRead = useEntries((diary) => diary.isHydrated);
  const findSticker = useFindSticker();
  const now = new Date(`${today}T12:00:00`);
  const isFirstDiaryDay = allNotes.every((note) => (noteDay(note) ?? today) >= today);
  const { monthTotal, bodies } = selectStickerJarData(allNotes, now, (moodId) =>
    Boolean(findSticker(moodId)),
  );
  return { isRead, isFirstDiaryDay, now, monthTotal, bodies, ids: bodies.map(({ id }) => id) };
}
