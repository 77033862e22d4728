import { inOneJob } from '@/data/db/writeLocally';
import { syncedWriteHappened } from '../syncedWriteHappened';
import { conflictCopiesChanged } from './conflictCopiesVersion';

/** The copy stays stored, and can be brought back. False when it was put away already. */
export const putAwayConflictCopy = (uniqueId: string) => dismiss(uniqueId, true);

export const bringBackConflictCopy = (uniqueId: string) => dismiss(uniqueId, false);

async function dismiss(uniqueId: string, away: boolean): Promise<boolean> {
  const changes = await inOneJob('dismissConflictCopy', async (db, now) => {
    const result = await db.runAsync(
      `UPDATE conflict_copy SET dismissed_at = ?, updated_at = ?, dirty = 1
         WHERE unique_id = ? AND deleted_at IS NULL AND dismissed_at IS ${away ? '' : 'NOT'} NULL`,
      [away ? now : null, now, uniqueId],
    );
    return result.changes;
  });
  if (changes === 0) return false;
  conflictCopiesChanged();
  syncedWriteHappened();
  return true;
}
