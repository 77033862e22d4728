import { accountSettings } from '@/account/accountSettings';
import { sharedDb } from '@/data/db/sharedDb';

/** Whether the last backup that this device has made or restored still has entries that have been deleted here since. */
export async function holdsDeletedEntries(): Promise<boolean> {
  const backedUp = await accountSettings.getBackedUpEntriesAsync();
  if (!backedUp && (await accountSettings.getLastKnownBackupAsync()) === null) return false;
  const deleted = await sharedDb.getAllAsync<{ id: number }>(
    `SELECT id FROM note WHERE deleted_at IS NOT NULL AND (title <> '' OR body <> '' OR image_path <> '')`,
  );
  const ids = new Set(backedUp);
  // Older versions of the app stored no ids, so their backups may have any deleted entry.
  return deleted.some(({ id }) => !backedUp || ids.has(id));
}
