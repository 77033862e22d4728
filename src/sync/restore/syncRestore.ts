import { capture } from '@/app/analytics/capture';
import { syncNow } from '../run/liveSync';
import { syncedWriteHappened } from '../syncedWriteHappened';
import { conflictCopiesChanged } from '../versions/conflictCopiesVersion';
import { isSyncRefusal, SyncRefusedError } from '../wire/SyncRefusedError';
import type { RestoreFromDayResult } from './restoreFromDay';

export type SyncRestoreApi = {
  days: () => Promise<{ day: string }[]>;
  restore: (day: string) => Promise<RestoreFromDayResult>;
};

let current: SyncRestoreApi | null = null;

/** Null while the sync is off. */
export function registerSyncRestore(api: SyncRestoreApi | null) {
  current = api;
}

const api = (): SyncRestoreApi => {
  if (!current) throw new SyncRefusedError('unauthorized');
  return current;
};

export const restoreDays = async () => api().days();

/** Syncs first, so that nothing counts as gone that another device still has. */
export async function restoreDay(day: string): Promise<RestoreFromDayResult> {
  const { restore } = api();
  try {
    await syncNow();
    const result = await restore(day);
    const { entries, copies, unchanged, snapshots } = result;
    if (entries.length + copies.length > 0) {
      conflictCopiesChanged();
      syncedWriteHappened();
    }
    capture('sync_restore_from_day', {
      outcome: 'done',
      restored: entries.length,
      copies: copies.length,
      unchanged,
      snapshots,
    });
    return result;
  } catch (error) {
    capture('sync_restore_from_day', {
      outcome: 'failed',
      reason: isSyncRefusal(error) ? error.reason : 'failed',
    });
    throw error;
  }
}
