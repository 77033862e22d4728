import type { ColumnValues } from '@/data/db/sql';
import type { SyncColumns } from '@/data/db/types';
import type { SyncedTableDefinition } from '@/data/dbsync/defineSyncedTable';
import { syncedTableAccess } from '@/data/dbsync/syncedTableAccess';
import type { SyncAdapter } from '../engine/syncAdapter';
import { pulledRecord } from './pulledRow';
import { withRereading, tableAdapter } from './rowChanges';
import { SYNCED_TABLE_DEFINITIONS } from './syncedTableDefinitions';
import { withConflictMerging } from './withConflictMerging';

/** Creates the adapters for the tables in `SYNCED_TABLE_DEFINITIONS`. */
export const createSideRecordAdapters = (): SyncAdapter[] =>
  Object.values(SYNCED_TABLE_DEFINITIONS).map((definition) => {
    const adapter = tableSyncAdapter(definition);
    return definition.joinsChanges ? adapter : withConflictMerging(adapter, definition);
  });

type Row = SyncColumns & { id: number } & ColumnValues;

const tableSyncAdapter = ({ table, rowForm, applyPulled, afterPull }: SyncedTableDefinition): SyncAdapter =>
  withRereading(table, rowForm, {
    ...tableAdapter(table, syncedTableAccess<Row>(table), rowForm),
    afterPull,
    async apply(records, options) {
      const { rebased, skipped } = await applyPulled(records.map(pulledRecord), options);
      return { rebased, skipped };
    },
  });
