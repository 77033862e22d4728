import { type ColumnValues, insertInto } from '@/data/db/sql';
import type { SyncedTable } from '@/data/db/schema';
import { inOneJob } from '@/data/db/writeLocally';
import type { ApplyOptions, PulledRow } from './types';

type Target = { table: SyncedTable; label: string };

/** Rows of a backup. What is here already stays as it is; gives those that came. */
export const insertMissingRows = <Row extends ColumnValues>(
  { table, label }: Target,
  rows: readonly Row[],
): Promise<Row[]> =>
  inOneJob(label, async (db) => {
    const results = await db.runAllAsync(
      rows.map((row) => {
        const { sql, params } = insertInto(table, { ...row, dirty: 1 });
        return { sql: `${sql} ON CONFLICT (unique_id) DO NOTHING`, params };
      }),
    );
    return rows.filter((_, at) => results[at]?.changes);
  });

/**
 * Rows of the server. Those with changes made here are skipped: the sync looks at them again. `valuesOf` gives a
 * record as a row, or null when it can't be used.
 */
export async function applyPulledRows(
  { table, label }: Target,
  rows: readonly PulledRow[],
  valuesOf: (row: PulledRow) => ColumnValues | null,
  { overLocalChanges = false }: ApplyOptions,
) {
  const result = { written: 0, rebased: 0, skipped: [] as string[] };
  if (rows.length === 0) return result;
  await inOneJob(label, async (db, now) => {
    for (const row of rows) {
      const { unique_id, server_version, updated_at } = row;
      const stored = await db.getFirstAsync<{ dirty: number }>(
        `SELECT dirty FROM ${table} WHERE unique_id = ?`,
        [unique_id],
      );
      if (stored?.dirty === 1 && !overLocalChanges) {
        result.skipped.push(unique_id);
        continue;
      }
      const write = row.deleted
        ? {
            sql: `UPDATE ${table} SET deleted_at = ?1, updated_at = ?1, server_version = ?2, dirty = 0
              WHERE unique_id = ?3`,
            params: [updated_at ?? now, server_version, unique_id],
          }
        : upsertInto(table, valuesOf(row), server_version);
      if (write) result.written += (await db.runAsync(write.sql, write.params)).changes;
    }
  });
  return result;
}

function upsertInto(table: string, row: ColumnValues | null, server_version: number) {
  if (!row) return null;
  const values = { ...row, deleted_at: null, server_version, dirty: 0 };
  const { sql, params } = insertInto(table, values);
  const columns = Object.keys(values).map((column) => `${column} = excluded.${column}`);
  return { sql: `${sql} ON CONFLICT (unique_id) DO UPDATE SET ${columns.join(', ')}`, params };
}
