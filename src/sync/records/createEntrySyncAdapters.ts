import type { database as notesDatabase } from '@/data/db/database';
import type { SyncAdapter } from '../engine/syncAdapter';
import { createConflictCopySyncAdapter } from './copyAdapter';
import { createNoteSyncAdapter, type EntryAdapterOptions } from './entryAdapter';
import { createNoteGroupSyncAdapter } from './folderAdapter';

/**
 * Folders go first, since entries name them. Other versions of an entry go before it, also when they are deleted with
 * it: one that still stands when the entry's deletion comes holds words that nobody saw go.
 */
export const createEntrySyncAdapters = (
  database: typeof notesDatabase,
  options: EntryAdapterOptions,
): SyncAdapter[] => [
  createNoteGroupSyncAdapter(database),
  createConflictCopySyncAdapter(database, options),
  createNoteSyncAdapter(database, options),
];
