import { mediaStorage } from '@/base/media/mediaStorage';
import { isFilledText, isRecord, listOf, type JsonRecord } from '@/base/store/json';
import { syncedWriteHappened } from '@/base/store/synced/syncedWriteHappened';
import { insertMissingRows } from '@/data/dbsync/arrivingRows';
import { syncReads } from '@/data/dbsync/syncReads';
import { conflictCopyForm } from '@/sync/records/copyAdapter';
import { localBody } from '@/sync/records/pulledRow';

/**
 * The versions of entries that lost a conflict with another device, and that the user hasn't dismissed. In backups,
 * they have the same form as in the sync.
 */
export const otherVersions = {
  /**
   * Returns undefined if there are none. An empty list would be something that older apps don't know, so they would ask
   * the user before they replace the backup.
   */
  read: async (): Promise<JsonRecord[] | undefined> => {
    const copies = await syncReads.getOpenConflictCopies();
    return copies.length > 0 ? copies.map((copy) => conflictCopyForm.bodyOf(copy)) : undefined;
  },

  /** Inserts missing versions. Existing ones stay unchanged, so dismissed ones stay dismissed. */
  restore: async (records: unknown): Promise<void> => {
    const documentDirectory = mediaStorage.locate({ area: 'entry', name: '' });
    const restoredAt = new Date().toISOString();
    const rows = listOf(records).flatMap((body: unknown) => {
      if (!isRecord(body) || !isFilledText(body.unique_id) || !isFilledText(body.note_unique_id)) return [];
      const record = { unique_id: body.unique_id, server_version: 0, deleted: false, updated_at: null, body };
      const values = conflictCopyForm.valuesOf(record, null);
      return {
        ...values,
        body: localBody(body.body, null, documentDirectory),
        updated_at: restoredAt,
        as_it_came: conflictCopyForm.asItCame(record),
      };
    });
    const added = await insertMissingRows({ table: 'conflict_copy', label: 'restore conflict_copy' }, rows);
    if (added.length > 0) syncedWriteHappened();
  },
};
