import { dayKey, monthKeyOf } from '@/app/runtime/days/dayKey';
import { noteTimeKey, sortNotesByDate } from '@/data/body/noteTime';
import type { NoteRow } from '@/data/db/types';
import type { JarBody } from './jarWorld';

const STICKER_JAR_MAX_BODIES = 40;

export const stickerJarMonthKey = (date: Date): string => monthKeyOf(dayKey(date));

/** The month's entries fill its jar: the newest ones that have a sticker. */
export function selectStickerJarData(
  notes: readonly Pick<NoteRow, 'id' | 'created_at' | 'mood_id'>[] | null | undefined,
  now: Date,
  isSticker: (moodId: number) => boolean = () => true,
) {
  const start = new Date(now.getFullYear(), now.getMonth()).getTime();
  const end = new Date(now.getFullYear(), now.getMonth() + 1).getTime();
  const ofMonth = (notes ?? []).filter(({ created_at: createdAt }) => {
    const time = noteTimeKey(createdAt);
    return time > 0 && time >= start && time < end;
  });
  const bodies: JarBody[] = sortNotesByDate(ofMonth, true)
    .flatMap(({ id, mood_id: moodId }) => (moodId && isSticker(moodId) ? [{ id, moodId }] : []))
    .slice(0, STICKER_JAR_MAX_BODIES);
  return { monthKey: stickerJarMonthKey(now), monthTotal: ofMonth.length, bodies };
}
