import type { NotesConnection } from '@/data/db/connection';
import { sharedDb } from '@/data/db/sharedDb';
import type { NoteGroupRow } from '@/data/db/types';
import { inOneJob } from '@/data/db/writeLocally';
import type { SyncColumns } from '@/data/db/types';
import {
  groupRow,
  laterVersion,
  NOTE_SYNC_ROWS,
  noteSyncRow,
  sameSyncRow,
  writeLastSynced,
} from './syncRows';
import type { ConflictCopyRow, NoteSyncRow, PushedNoteMark, PushedRowMark } from './types';

/** Reading what waits to be pushed, a page at a time, and marking what the server took. */
export const pushedRows = {
  getDirtyNotes: (after: number, limit: number) =>
    sharedDb.getAllAsync<NoteSyncRow>(
      `${NOTE_SYNC_ROWS} WHERE note.dirty = 1 AND note.id > ? ORDER BY note.id LIMIT ?`,
      [after, limit],
    ),
  getDirtyNoteGroups: (after: number, limit: number) => dirtyRows<NoteGroupRow>('note_group', after, limit),
  getDirtyConflictCopies: (after: number, limit: number) =>
    dirtyRows<ConflictCopyRow>('conflict_copy', after, limit),

  markNotesPushed: (marks: PushedNoteMark[]): Promise<void> =>
    markRowsPushed('markNotesPushed', 'note', marks, noteSyncRow, async (db, mark) => {
      if (!mark.synced) return;
      const { unique_id, server_version, synced } = mark;
      await writeLastSynced(db, { unique_id, server_version, ...synced });
    }),
  markNoteGroupsPushed: (marks: PushedRowMark<NoteGroupRow>[]): Promise<void> =>
    markRowsPushed('markNoteGroupsPushed', 'note_group', marks, groupRow),
  markConflictCopiesPushed: (marks: PushedRowMark<ConflictCopyRow>[]): Promise<void> =>
    markRowsPushed('markConflictCopiesPushed', 'conflict_copy', marks, (db, uniqueId) =>
      db.getFirstAsync('SELECT * FROM conflict_copy WHERE unique_id = ?', [uniqueId]),
    ),
};

const dirtyRows = <Row>(table: string, after: number, limit: number) =>
  sharedDb.getAllAsync<Row>(`SELECT * FROM ${table} WHERE dirty = 1 AND id > ? ORDER BY id LIMIT ?`, [
    after,
    limit,
  ]);

/** A row that changed after it was sent stays dirty, and goes out again on top of the new version. */
async function markRowsPushed<Row extends SyncColumns & { id: number }, Mark extends PushedRowMark<Row>>(
  label: string,
  table: string,
  marks: Mark[],
  find: (db: NotesConnection, uniqueId: string) => Promise<Row | null>,
  after?: (db: NotesConnection, mark: Mark) => Promise<void>,
): Promise<void> {
  if (marks.length === 0) return;
  await inOneJob(label, async (db) => {
    for (const mark of marks) {
      const row = await find(db, mark.unique_id);
      if (!row) continue;
      const isUnchanged = mark.expected !== null && sameSyncRow(row, mark.expected);
      await db.runAsync(
        `UPDATE ${table} SET server_version = ?${isUnchanged ? ', dirty = 0' : ''} WHERE id = ?`,
        [laterVersion(row, mark.server_version), row.id],
      );
      await after?.(db, mark);
    }
  });
}
