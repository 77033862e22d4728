import { applyPulledRows, insertMissingRows } from '@/data/dbsync/arrivingRows';
import type { ApplyOptions, PulledRow } from '@/data/dbsync/types';
import { sharedDb } from '@/data/db/sharedDb';
import type { ColumnValues } from '@/data/db/sql';
import { isRecord, isText, type JsonRecord } from '@/data/store/json';
import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { arrivingRow, toSnapshot, type RoomSnapshotRecord, type SnapshotRow } from './RoomSnapshotRecord';
import { snapshotsChanged } from './snapshotStore';

/** Deleted ones too, so that they stay deleted. Rejects when the diary can't be read: a backup must not lack them. */
export const getAllSnapshotsForBackup = async (): Promise<RoomSnapshotRecord[]> =>
  (await sharedDb.getAllAsync<SnapshotRow>('SELECT * FROM room_snapshot ORDER BY id')).map(toSnapshot);

/** Gives the names of the pictures that now have to be fetched. */
export async function restoreSnapshotsFromBackup(records: unknown): Promise<string[]> {
  const rows = Array.isArray(records) ? records.flatMap((record) => arrivingRow(record) ?? []) : [];
  if (rows.length === 0) return [];
  const added = await insertMissingRows({ table: 'room_snapshot', label: 'restoreRoomSnapshots' }, rows);
  if (added.length > 0) {
    snapshotsChanged();
    syncedWriteHappened();
  }
  return added.flatMap(({ deleted_at, filename }) => (deleted_at === null && filename ? filename : []));
}

export async function applyPulledSnapshots(rows: readonly PulledRow[], options: ApplyOptions = {}) {
  const target = { table: 'room_snapshot', label: 'applyPulledSnapshots' } as const;
  const result = await applyPulledRows(target, rows, rowOf, options);
  if (result.written > 0) snapshotsChanged();
  return result;
}

export const roomSnapshotSyncBody = (row: ColumnValues): JsonRecord => ({
  filename: row.filename,
  title: row.title,
  frameColor: row.frame_color,
  width: row.width,
  height: row.height,
  createdAt: row.created_at,
  updatedAt: row.updated_at,
  monthKey: row.month_key,
});

function rowOf({ unique_id, updated_at, body }: PulledRow): SnapshotRow | null {
  if (!isRecord(body)) return null;
  const updatedAt = isText(body.updatedAt) ? body.updatedAt : updated_at;
  return arrivingRow({ ...body, uniqueId: unique_id, updatedAt });
}
