import type { NoteRow } from '@/data/db/types';

/** Returns the id of the folder that contains all of these entries, or null if they are in different folders. */
export function sharedFolderId(
  notes: readonly Pick<NoteRow, 'id' | 'group_id'>[],
  ids: readonly number[],
): number | null {
  const folderOf = new Map(notes.map(({ id, group_id }) => [id, group_id]));
  const [first = null, ...others] = new Set(ids.map((id) => folderOf.get(id) ?? null));
  return others.length === 0 ? first : null;
}
