import type { PulledRow } from '@/data/dbsync/types';
import type { SyncRecord } from '../wire/syncWire';
import { localizeNoteBody, localMediaPaths, neutralizeNoteBody } from './bodyFiles';
import { isoOf } from './entryRecord';

/** With the record in one piece. */
export const pulledRecord = ({ unique_id, version, deleted, updatedAt, body }: SyncRecord) => ({
  unique_id,
  server_version: version,
  deleted,
  updated_at: isoOf(updatedAt),
  body: deleted ? null : body,
});

/** With the record's own fields. Null for what can't be used: a record that is neither deleted nor has any content. */
export function pulledRow(record: SyncRecord): PulledRow | null {
  const { body, ...bookkeeping } = pulledRecord(record);
  return body || bookkeeping.deleted ? { ...body, ...bookkeeping } : null;
}

/** Another device's paths mean nothing here: a file keeps the path under which this device knows it. */
export function localBody(
  body: unknown,
  storedBody: string | null | undefined,
  documentDirectory: string,
): string | null {
  if (typeof body !== 'string') return null;
  return localizeNoteBody(neutralizeNoteBody(body), documentDirectory, localMediaPaths(storedBody));
}
