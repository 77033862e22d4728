import type { database as notesDatabase } from '@/data/db/database';
import type { SyncAdapter } from '../engine/syncAdapter';
import { createConflictCopySyncAdapter } from './copyAdapter';
import { createNoteSyncAdapter, type EntryAdapterOptions } from './entryAdapter';
import { createNoteGroupSyncAdapter } from './folderAdapter';

/** Folders first: entries name them, and the copies of conflicts belong to entries. */
export const createEntrySyncAdapters = (
  database: typeof notesDatabase,
  options: EntryAdapterOptions,
): SyncAdapter[] => [
  createNoteGroupSyncAdapter(database),
  createNoteSyncAdapter(database, options),
  createConflictCopySyncAdapter(database, options),
];
