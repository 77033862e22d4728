import {
  aboutMeLinkSyncBody,
  aboutMeNoteLinkSyncBody,
  aboutMeStarSyncBody,
  applyPulledAboutMeLinks,
  applyPulledAboutMeNoteLinks,
  applyPulledAboutMeStars,
} from '@/aboutme/stars/arrivingStars';
import type { SyncedTable } from '@/data/db/schema';
import type { ColumnValues } from '@/data/db/sql';
import type { SyncColumns } from '@/data/db/types';
import { syncedTable } from '@/data/dbsync/syncedTable';
import type { PulledRow } from '@/data/dbsync/types';
import { applyPulledSnapshots, roomSnapshotSyncBody } from '@/data/snapshots/arrivingSnapshots';
import type { JsonRecord } from '@/data/store/json';
import { applyPulledLookForward, lookForwardSyncBody } from '@/moods/lookforward/arrivingLines';
import { applyPulledThanks, thanksSyncBody } from '@/thanks/store/arrivingThanks';
import { applyPulledComments, commentSyncBody } from '@/universe/comments/arrivingComments';
import type { Applied, ApplyOptions, SyncAdapter } from '../engine/syncAdapter';
import type { SyncRecord } from '../wire/syncWire';
import { isoOf } from './entryRecord';
import { tableAdapter } from './rowChanges';

/** What travels beside entries and folders: one line a table, with its owner's two functions. */
export const createSideRecordAdapters = (): SyncAdapter[] => [
  sideAdapter('note_comment', commentSyncBody, applyPulledComments),
  laterStays('thanks_note', thanksSyncBody, applyPulledThanks),
  laterStays('look_forward', lookForwardSyncBody, applyPulledLookForward),
  laterStays('room_snapshot', roomSnapshotSyncBody, applyPulledSnapshots),
  laterStays('about_me_star', aboutMeStarSyncBody, applyPulledAboutMeStars),
  laterStays('about_me_link', aboutMeLinkSyncBody, applyPulledAboutMeLinks),
  laterStays('about_me_note_link', aboutMeNoteLinkSyncBody, applyPulledAboutMeNoteLinks),
];

type Row = SyncColumns & { id: number } & ColumnValues;
type BodyOf = (row: ColumnValues) => JsonRecord;
type ApplyPulled = (rows: readonly PulledRow[], options?: ApplyOptions) => Promise<Applied>;

const sideAdapter = (kind: SyncedTable, bodyOf: BodyOf, applyPulled: ApplyPulled): SyncAdapter => ({
  ...tableAdapter(kind, syncedTable<Row>(kind), bodyOf),
  async apply(records, options) {
    const { rebased, skipped } = await applyPulled(records.map(pulledRowOf), options);
    return { rebased, skipped };
  },
});

/** Of two changes to one row the later one stays: an old text never takes the place of newer words. */
function laterStays(kind: SyncedTable, bodyOf: BodyOf, applyPulled: ApplyPulled): SyncAdapter {
  const adapter = sideAdapter(kind, bodyOf, applyPulled);
  return {
    ...adapter,
    async mergeConflicts(records, { deviceId }) {
      const rows = await syncedTable(kind).getRows(records.map(({ unique_id }) => unique_id));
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
