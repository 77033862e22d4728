import type { database as notesDatabase } from '@/data/db/database';
import type { SyncAdapter } from '../engine/syncAdapter';
import { folderRecordBody } from './entryRecord';
import { pulledRow } from './pulledRow';
import { tableAdapter } from './rowChanges';

type Database = Pick<
  typeof notesDatabase,
  'getDirtyNoteGroups' | 'markNoteGroupsPushed' | 'getNoteGroupSyncStates' | 'applyPulledNoteGroups'
>;

export const createNoteGroupSyncAdapter = (database: Database): SyncAdapter => ({
  ...tableAdapter(
    'note_group',
    {
      getDirtyRows: database.getDirtyNoteGroups,
      markRowsPushed: database.markNoteGroupsPushed,
      getSyncStates: database.getNoteGroupSyncStates,
    },
    folderRecordBody,
  ),
  async apply(records, options) {
    const rows = records.flatMap((record) => pulledRow(record) ?? []);
    if (rows.length === 0) return;
    return database.applyPulledNoteGroups(rows, options);
  },
});
