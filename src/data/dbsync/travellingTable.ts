import type { SyncedTable } from '@/data/db/schema';
import { sharedDb } from '@/data/db/sharedDb';
import type { ColumnValues } from '@/data/db/sql';
import { isFilledText, isRecord, listOf, textOr, type JsonRecord } from '@/data/store/json';
import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { applyPulledRows, insertMissingRows, type ValuesOf } from './arrivingRows';
import type { ApplyOptions, PulledRow } from './types';

type Options = {
  table: SyncedTable;
  /** The record that other devices get of a row. */
  bodyOf: (row: ColumnValues) => JsonRecord;
  /** The row of such a record, without `unique_id`; null when it can't be used. */
  valuesOf: ValuesOf;
  /** `valuesOf` joins what comes with what was changed here. Else the later change to a row stays. */
  joinsChanges?: boolean;
  /** Puts in order what hangs together, once all has come; gives how many rows it has changed. */
  afterPull?: () => Promise<number>;
};

export type TravellingTable = ReturnType<typeof travellingTable>;

/** A table whose rows all devices of a user share, and backups hold. */
export function travellingTable({ table, bodyOf, valuesOf, joinsChanges = false, afterPull }: Options) {
  return {
    table,
    bodyOf,
    joinsChanges,
    afterPull,

    applyPulled: (rows: readonly PulledRow[], { overLocalChanges }: ApplyOptions = {}) =>
      applyPulledRows({ table, label: `applyPulled ${table}` }, rows, valuesOf, {
        overLocalChanges: overLocalChanges || joinsChanges,
      }),

    /** For backups: deleted rows too, so that they stay deleted. Rejects when they can't be read. */
    read: async (): Promise<JsonRecord[]> => {
      const rows = await sharedDb.getAllAsync<ColumnValues>(`SELECT * FROM ${table} ORDER BY id`);
      return rows.map((row) => ({
        ...bodyOf(row),
        uniqueId: row.unique_id,
        updatedAt: row.updated_at,
        deletedAt: row.deleted_at,
      }));
    },

    /** From a backup. What is here already stays as it is. */
    restore: async (records: unknown): Promise<void> => {
      const rows = listOf(records).flatMap((record: unknown) => {
        if (!isRecord(record) || !isFilledText(record.uniqueId)) return [];
        const bookkeeping = {
          unique_id: record.uniqueId,
          updated_at: textOr(record.updatedAt, null),
        };
        const values = valuesOf({ ...bookkeeping, server_version: 0, deleted: false, body: record }, null);
        const deletedAt = textOr(record.deletedAt, null);
        return values ? [{ ...bookkeeping, ...values, deleted_at: deletedAt }] : [];
      });
      if (rows.length === 0) return;
      const added = await insertMissingRows({ table, label: `restore ${table}` }, rows);
      if (added.length > 0) syncedWriteHappened();
    },
  };
}
