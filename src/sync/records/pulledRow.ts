import type { PulledRow } from '@/data/dbsync/types';
import type { SyncRecord } from '../wire/syncWire';
import { localizeNoteBody, localMediaPaths, neutralizeNoteBody } from './bodyFiles';
import { isoOf } from './entryRecord';

/** Null for what can't be used: a record that is neither deleted nor has any content. */
export function pulledRow({ unique_id, version, deleted, updatedAt, body }: SyncRecord): PulledRow | null {
  if (!deleted && !body) return null;
  const bookkeeping = { unique_id, server_version: version, deleted, updated_at: isoOf(updatedAt) };
  return deleted ? bookkeeping : { ...body, ...bookkeeping };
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
