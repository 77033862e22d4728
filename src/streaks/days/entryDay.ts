import { isBlankNote } from '@/data/body/isBlankNote';
import { isDayOnly, noteTimeKey } from '@/data/body/noteTime';
import type { NoteRow } from '@/data/db/types';
import { noteDay } from '@/data/entries/entryDays';
import { oncePerChange } from '@/data/entries/oncePerChange';
import { isStreakSaveDay } from './gap';
import { homeOffsetAt, type StreakHome } from './zoneOffset';

/** What the streak reads of an entry; a new one has no id until it is stored. */
export type StreakEntry = Pick<
  NoteRow,
  'title' | 'body' | 'image_path' | 'created_at' | 'written_on' | 'mood_id'
> & { id: number | null };

type DatedRow = Pick<NoteRow, 'created_at' | 'written_on'>;

const FULL_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}(:\d{2}(\.\d+)?)?(Z|[+-]\d{2}:\d{2})$/;
const MINUTE = 60_000;

/** Old entries don't know the day on which they were written. */
export const isUnstamped = ({ written_on: writtenOn }: DatedRow): boolean =>
  writtenOn === null || writtenOn === undefined;

/** The day on which an entry was written, unless it was moved to another one since. */
export function stampedDay({ created_at: time, written_on: writtenOn }: DatedRow): string | null {
  const isSound =
    isStreakSaveDay(writtenOn) && time?.startsWith(`${writtenOn}T`) === true && FULL_TIME.test(time);
  return isSound ? writtenOn : null;
}

/**
 * The day that an entry counts for. One that was moved to another day than the one it was written on counts for none;
 * old ones count for the day that their time tells, at home if the user has travelled since.
 */
export function streakEntryDay(entry: DatedRow, home: StreakHome | null = null): string | null {
  if (!isUnstamped(entry)) return stampedDay(entry);
  const { created_at: text } = entry;
  const time = noteTimeKey(text);
  if (!home || !text || time === 0 || isDayOnly(text)) return noteDay(entry);
  return new Date(time + homeOffsetAt(home, time) * MINUTE).toISOString().slice(0, 'yyyy-mm-dd'.length);
}

/** The same for entries that hold something; blank ones count for no day. */
const countedHere = oncePerChange((entry: StreakEntry): string | null =>
  isBlankNote(entry) ? null : streakEntryDay(entry),
);

export const countedDay = (entry: StreakEntry, home: StreakHome | null = null): string | null =>
  home && isUnstamped(entry) && countedHere(entry) ? streakEntryDay(entry, home) : countedHere(entry);

const daysHere = oncePerChange((entries: readonly StreakEntry[]) => daysOf(entries, null));

/** All days on which entries were written. */
export const journalDays = (
  entries: readonly StreakEntry[],
  home: StreakHome | null = null,
): ReadonlySet<string> => (home ? daysOf(entries, home) : daysHere(entries));

function daysOf(entries: readonly StreakEntry[], home: StreakHome | null): ReadonlySet<string> {
  const days = new Set<string>();
  for (const entry of entries) {
    const day = countedDay(entry, home);
    if (day) days.add(day);
  }
  return days;
}
