import type { ColumnValues } from '@/data/db/sql';
import { applyPulledRows, insertMissingRows } from '@/data/dbsync/arrivingRows';
import type { ApplyOptions, PulledRow } from '@/data/dbsync/types';
import { isRecord, isText, type JsonRecord } from '@/data/store/json';
import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { isRestorable, normalizeLookForwardText } from './lookForwardLine';
import { lookForwardChanged } from './lookForwardStore';

/** Lines that are here already stay as they are. Gives how many came. */
export async function restoreLookForwardFromBackup(records: unknown): Promise<number> {
  const lines = (Array.isArray(records) ? records : []).map(lineRow).filter((line) => line !== null);
  if (lines.length === 0) return 0;
  const added = await insertMissingRows({ table: 'look_forward', label: 'restoreLookForward' }, lines);
  if (added.length > 0) {
    syncedWriteHappened();
    lookForwardChanged();
  }
  return added.length;
}

export async function applyPulledLookForward(rows: readonly PulledRow[], options: ApplyOptions = {}) {
  const target = { table: 'look_forward', label: 'applyPulledLookForward' } as const;
  const result = await applyPulledRows(target, rows, pulledLine, options);
  if (result.written > 0) lookForwardChanged();
  return result;
}

export const lookForwardSyncBody = (row: ColumnValues): JsonRecord => ({
  localDate: row.local_date,
  text: row.text,
  answeredNoteUniqueId: row.answered_note_unique_id,
  createdAt: row.created_at,
  updatedAt: row.updated_at,
});

function pulledLine({ unique_id, updated_at, body }: PulledRow): ColumnValues | null {
  if (!isRecord(body)) return null;
  const updatedAt = textOr(body.updatedAt, updated_at);
  return lineRow({ ...body, uniqueId: unique_id, updatedAt, deletedAt: null });
}

/** A line of a backup or of the server as a row; null when it is none. */
function lineRow(line: unknown): ColumnValues | null {
  if (!isRestorable(line)) return null;
  return {
    unique_id: line.uniqueId,
    local_date: line.localDate,
    text: normalizeLookForwardText(line.text),
    answered_note_unique_id: textOr(line.answeredNoteUniqueId, null),
    created_at: line.createdAt,
    updated_at: textOr(line.updatedAt, line.createdAt),
    deleted_at: textOr(line.deletedAt, null),
  };
}

const textOr = <Other>(value: unknown, other: Other): string | Other => (isText(value) ? value : other);
