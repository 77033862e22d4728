import { sharedDb } from '@/data/db/sharedDb';
import type { NoteGroupRow, NoteRow, SyncColumns } from '@/data/db/types';
import { isRecord, parseJson } from '@/data/store/json';
import { NOTE_SYNC_ROWS, readByIds } from './syncRows';
import type { ConflictCopyRow, LastSyncedState, NoteSyncRow } from './types';

type SyncState = Pick<SyncColumns, 'server_version' | 'dirty'> & { unique_id: string };
type StoredState = { unique_id: string; server_version: number; deleted: number; fields_json: string | null };

const states = (table: string) => (uniqueIds: string[]) =>
  readByIds<SyncState>(
    uniqueIds,
    (marks) => `SELECT unique_id, server_version, dirty FROM ${table} WHERE unique_id IN (${marks})`,
  );

const wholeRows =
  <Row>(table: string) =>
  (uniqueIds: string[]) =>
    readByIds<Row>(uniqueIds, (marks) => `SELECT * FROM ${table} WHERE unique_id IN (${marks})`);

/** Rows by their unique ids, deleted ones too. */
export const syncReads = {
  getNoteSyncStates: states('note'),
  getNoteGroupSyncStates: states('note_group'),
  getNoteSyncRows: (uniqueIds: string[]) =>
    readByIds<NoteSyncRow>(uniqueIds, (marks) => `${NOTE_SYNC_ROWS} WHERE note.unique_id IN (${marks})`),
  getNoteGroupSyncRows: wholeRows<NoteGroupRow>('note_group'),
  getConflictCopyRows: wholeRows<ConflictCopyRow>('conflict_copy'),
  getNoteBodies: (uniqueIds: string[]) =>
    readByIds<Pick<NoteRow, 'unique_id' | 'body'>>(
      uniqueIds,
      (marks) => `SELECT unique_id, body FROM note WHERE unique_id IN (${marks})`,
    ),

  /** A state that can't be read is left out: its entry then merges without a base. */
  async getNotesLastSynced(uniqueIds: string[]): Promise<LastSyncedState[]> {
    const rows = await wholeRows<StoredState>('note_last_synced')(uniqueIds);
    return rows.flatMap(({ unique_id, server_version, deleted, fields_json }) => {
      const body = fields_json === null ? null : parseJson(fields_json);
      if (body !== null && !isRecord(body)) return [];
      return [{ unique_id, server_version, deleted: deleted === 1, body }];
    });
  },

  /** The copies still offered, of one entry or of all, the latest words first. */
  getOpenConflictCopies: (noteUniqueId?: string) =>
    sharedDb.getAllAsync<ConflictCopyRow>(
      `SELECT conflict_copy.* FROM conflict_copy
         JOIN note ON note.unique_id = conflict_copy.note_unique_id AND note.deleted_at IS NULL
         WHERE conflict_copy.deleted_at IS NULL AND dismissed_at IS NULL
           ${noteUniqueId === undefined ? '' : 'AND note_unique_id = ?'}
         ORDER BY edited_at DESC, conflict_copy.id DESC`,
      noteUniqueId === undefined ? [] : [noteUniqueId],
    ),
};
