import { dayKey } from '@/app/runtime/days/dayKey';
import { noteTimeKey } from '@/data/body/noteTime';
import type { NoteRow } from '@/data/db/types';
import { oncePerChange } from './oncePerChange';

/** The entries of each day, newest first. */
export type DayBuckets = ReadonlyMap<string, readonly NoteRow[]>;

/** The day on which an entry was made, here on this device; null for an unreadable time. */
export const noteDay = oncePerChange((note: Pick<NoteRow, 'created_at'>): string | null => {
  const time = noteTimeKey(note.created_at);
  return time === 0 ? null : dayKey(time);
});

export const notesByDay = oncePerChange((notes: readonly NoteRow[]): DayBuckets => {
  const days = new Map<string, NoteRow[]>();
  for (const note of notes) {
    const day = noteDay(note);
    if (!day) continue;
    const known = days.get(day);
    if (known) known.push(note);
    else days.set(day, [note]);
  }
  for (const entries of days.values())
    if (entries.length > 1)
      entries.sort((one, other) => noteTimeKey(other.created_at) - noteTimeKey(one.created_at));
  return days;
});
