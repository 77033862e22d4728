import type { ColumnValues } from '@/data/db/sql';
import type { SyncColumns } from '@/data/db/types';
import { syncedTable } from '@/data/dbsync/syncedTable';
import type { TravellingTable } from '@/data/dbsync/travellingTable';
import type { PulledRow } from '@/data/dbsync/types';
import type { SyncAdapter } from '../engine/syncAdapter';
import type { SyncRecord } from '../wire/syncWire';
import { isoOf } from './entryRecord';
import { tableAdapter } from './rowChanges';
import { TRAVELLING_TABLES } from './travellingTables';

/** Carry what travels beside entries and folders. */
export const createSideRecordAdapters = (): SyncAdapter[] =>
  Object.values(TRAVELLING_TABLES).map((travelling) =>
    travelling.joinsChanges ? sideAdapter(travelling) : laterStays(travelling),
  );

type Row = SyncColumns & { id: number } & ColumnValues;

const sideAdapter = ({ table, bodyOf, applyPulled }: TravellingTable): SyncAdapter => ({
  ...tableAdapter(table, syncedTable<Row>(table), bodyOf),
  async apply(records, options) {
    const { rebased, skipped } = await applyPulled(records.map(pulledRowOf), options);
    return { rebased, skipped };
  },
});

/** Of two changes to one row the later one stays: an old text never takes the place of newer words. */
function laterStays(travelling: TravellingTable): SyncAdapter {
  const adapter = sideAdapter(travelling);
  return {
    ...adapter,
    async mergeConflicts(records, { deviceId }) {
      const rows = await syncedTable(travelling.table).getRows(records.map(({ unique_id }) => unique_id));
      const changedHere = new Map(rows.map((row) => [row.unique_id, Date.parse(row.updated_at ?? '')]));
      const kept = records.filter(
        (record) => (changedHere.get(record.unique_id) ?? 0) > changedAt(record, deviceId),
      );
      const taken = records.filter((record) => !kept.includes(record));
      await adapter.adoptVersions(kept.map(({ unique_id, version }) => ({ unique_id, version })));
      await adapter.apply(taken, { overLocalChanges: true });
      return { applied: taken.length, rebased: kept.length, written: taken };
    },
  };
}

const pulledRowOf = ({ unique_id, version, deleted, updatedAt, body }: SyncRecord): PulledRow => ({
  unique_id,
  server_version: version,
  deleted,
  updated_at: isoOf(updatedAt),
  body: deleted ? null : body,
});

/** Where the record doesn't say it, the time when it reached the server; of this device, it was before any later change. */
function changedAt({ body, updatedAt, deviceId }: SyncRecord, ownDeviceId: string): number {
  const written = typeof body?.updatedAt === 'string' ? Date.parse(body.updatedAt) : Number.NaN;
  if (!Number.isNaN(written)) return written;
  return deviceId === ownDeviceId ? 0 : updatedAt;
}
