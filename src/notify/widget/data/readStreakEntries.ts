import { isBlankNote } from '@/data/body/isBlankNote';
import { database } from '@/data/db/database';
import type { StreakEntry } from '@/streaks/days/entryDay';

/** All that the streak reads of a diary. Texts are long: only those that decide whether an entry counts are read. */
export async function readStreakEntries(): Promise<StreakEntry[]> {
  const entries = await database.getNotesWithoutBodies();
  const undecided = entries.filter(isBlankNote).map(({ id }) => id);
  const bodies = new Map((await database.getNoteBodiesById(undecided)).map(({ id, body }) => [id, body]));
  return entries.map((entry) => ({ ...entry, body: bodies.get(entry.id) ?? null }));
}
