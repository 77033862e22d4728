import { noteDay } from '@/data/entries/entryDays';
import { isBlankNote } from '@/data/body/isBlankNote';
import type { NoteRow } from '@/data/db/types';
import { oncePerChange } from '@/data/entries/oncePerChange';
import { isStreakSaveDay } from './gap';

type DatedRow = Pick<NoteRow, 'created_at' | 'written_on'>;

const FULL_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}(:\d{2}(\.\d+)?)?(Z|[+-]\d{2}:\d{2})$/;

/**
 * The day that an entry counts for. One that was moved to another day than the one it was written on counts for none;
 * old ones, which don't know when they were written, count for the day that they tell.
 */
export function streakEntryDay(entry: DatedRow): string | null {
  const { created_at: time, written_on: writtenOn } = entry;
  if (writtenOn === null || writtenOn === undefined) return noteDay(entry);
  const isSound =
    isStreakSaveDay(writtenOn) && time?.startsWith(`${writtenOn}T`) === true && FULL_TIME.test(time);
  return isSound ? writtenOn : null;
}

/** The same for entries that hold something; blank ones count for no day. */
export const countedDay = oncePerChange((entry: NoteRow): string | null =>
  isBlankNote(entry) ? null : streakEntryDay(entry),
);

/** All days on which entries were written. */
export const journalDays = oncePerChange((entries: readonly NoteRow[]): ReadonlySet<string> => {
  const days = new Set<string>();
  for (const entry of entries) {
    const day = countedDay(entry);
    if (day) days.add(day);
  }
  return days;
});
