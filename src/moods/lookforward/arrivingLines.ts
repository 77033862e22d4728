import { insertInto } from '@/data/db/sql';
import { inOneJob } from '@/data/db/writeLocally';
import type { ApplyOptions, PulledRow } from '@/data/dbsync/types';
import { isRecord, isText } from '@/data/store/json';
import { syncedWriteHappened } from '@/sync/syncedWriteHappened';
import { isRestorable, normalizeLookForwardText } from './lookForwardLine';
import { lookForwardChanged } from './lookForwardStore';

/** Lines that are here already stay as they are. Gives how many came. */
export async function restoreLookForwardFromBackup(records: unknown): Promise<number> {
  const lines = Array.isArray(records) ? records.filter(isRestorable) : [];
  if (lines.length === 0) return 0;
  const added = await inOneJob('restoreLookForward', async (db) => {
    const results = await db.runAllAsync(
      lines.map((line) => {
        const { sql, params } = insertInto('look_forward', {
          ...columnsOf(line),
          unique_id: line.uniqueId,
          updated_at: textOr(line.updatedAt, line.createdAt),
          deleted_at: textOr(line.deletedAt, null),
          dirty: 1,
        });
        return { sql: `${sql} ON CONFLICT (unique_id) DO NOTHING`, params };
      }),
    );
    return results.reduce((sum, { changes }) => sum + changes, 0);
  });
  if (added > 0) {
    syncedWriteHappened();
    lookForwardChanged();
  }
  return added;
}

/** Lines with changes made here are skipped: the sync looks at them again. */
export async function applyPulledLookForward(
  rows: readonly PulledRow[],
  { overLocalChanges = false }: ApplyOptions = {},
) {
  const result = { written: 0, rebased: 0, skipped: [] as string[] };
  if (rows.length === 0) return result;
  await inOneJob('applyPulledLookForward', async (db, now) => {
    for (const row of rows) {
      const { unique_id: uniqueId, server_version: version, updated_at: updatedAt } = row;
      const stored = await db.getFirstAsync<{ dirty: number }>(
        'SELECT dirty FROM look_forward WHERE unique_id = ?',
        [uniqueId],
      );
      if (stored?.dirty === 1 && !overLocalChanges) {
        result.skipped.push(uniqueId);
        continue;
      }
      const write = row.deleted
        ? {
            sql: `UPDATE look_forward SET deleted_at = ?1, updated_at = ?1, server_version = ?2, dirty = 0
              WHERE unique_id = ?3`,
            params: [updatedAt ?? now, version, uniqueId],
          }
        : upsertOf(row);
      if (write) result.written += (await db.runAsync(write.sql, write.params)).changes;
    }
  });
  if (result.written > 0) lookForwardChanged();
  return result;
}

function upsertOf({ unique_id, server_version, updated_at, body }: PulledRow) {
  const line = isRecord(body) ? { ...body, uniqueId: unique_id, deletedAt: null } : null;
  if (!isRestorable(line)) return null;
  const values = {
    ...columnsOf(line),
    updated_at: textOr(line.updatedAt, updated_at ?? line.createdAt),
    deleted_at: null,
    server_version,
    dirty: 0,
  };
  const { sql, params } = insertInto('look_forward', { ...values, unique_id });
  const columns = Object.keys(values).map((column) => `${column} = excluded.${column}`);
  return { sql: `${sql} ON CONFLICT (unique_id) DO UPDATE SET ${columns.join(', ')}`, params };
}

type Line = { localDate: string; text: string; createdAt: string; answeredNoteUniqueId?: unknown };

const columnsOf = ({ localDate, text, createdAt, answeredNoteUniqueId }: Line) => ({
  local_date: localDate,
  text: normalizeLookForwardText(text),
  answered_note_unique_id: textOr(answeredNoteUniqueId, null),
  created_at: createdAt,
});

const textOr = <Other>(value: unknown, other: Other): string | Other => (isText(value) ? value : other);
