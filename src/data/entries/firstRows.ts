import { database } from '@/data/db/database';
import type { NoteGroupRow, NoteRow } from '@/data/db/types';

export type FirstRows = { newestNotes: readonly NoteRow[]; noteGroups: readonly NoteGroupRow[] };

let rows: FirstRows | undefined;

/** Ten years of entries take a moment: the first screen begins with these. */
export async function readFirstRows(): Promise<FirstRows> {
  const [newestNotes, noteGroups] = await Promise.all([database.getNewestNotes(), database.getNoteGroups()]);
  rows = { newestNotes, noteGroups };
  return rows;
}

/** Gives them once: later they would be out of date. */
export function takeFirstRows(): FirstRows | undefined {
  const taken = rows;
  rows = undefined;
  return taken;
}
