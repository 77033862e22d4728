import type { SyncedTable } from '@/data/db/schema';
import { sharedDb } from '@/data/db/sharedDb';
import type { ColumnValues } from '@/data/db/sql';
import { isFilledText, isRecord, isText, type JsonRecord } from '@/data/store/json';
import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { insertMissingRows, type ValuesOf } from './arrivingRows';

/** How a table stands in backups. Its owner gives the two functions by which its rows travel between devices. */
export const backedUpTable = (
  table: SyncedTable,
  bodyOf: (row: ColumnValues) => JsonRecord,
  valuesOf: ValuesOf,
) => ({
  /** Deleted rows too, so that they stay deleted. Rejects when they can't be read: a backup must not lack them. */
  read: async (): Promise<JsonRecord[]> => {
    const rows = await sharedDb.getAllAsync<ColumnValues>(`SELECT * FROM ${table} ORDER BY id`);
    return rows.map((row) => ({
      ...bodyOf(row),
      uniqueId: row.unique_id,
      updatedAt: row.updated_at,
      deletedAt: row.deleted_at,
    }));
  },
  /** What is here already stays as it is. */
  restore: async (records: unknown): Promise<void> => {
    const rows = (Array.isArray(records) ? records : []).flatMap((record: unknown) => {
      if (!isRecord(record) || !isFilledText(record.uniqueId)) return [];
      const bookkeeping = {
        unique_id: record.uniqueId,
        updated_at: isText(record.updatedAt) ? record.updatedAt : null,
      };
      const values = valuesOf({ ...bookkeeping, server_version: 0, deleted: false, body: record }, null);
      const deletedAt = isText(record.deletedAt) ? record.deletedAt : null;
      return values ? [{ ...bookkeeping, ...values, deleted_at: deletedAt }] : [];
    });
    const added = await insertMissingRows({ table, label: `restore ${table}` }, rows);
    if (added.length > 0) syncedWriteHappened();
  },
});
