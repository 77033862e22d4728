import { sharedDb } from '@/data/db/sharedDb';

/**
 * Whether a backup that was made at `madeAt` still contains entries that have been deleted on this device since then.
 */
export async function holdsDeletedEntries(madeAt: number): Promise<boolean> {
  const found = await sharedDb.getFirstAsync(
    `SELECT 1 FROM note WHERE julianday(deleted_at) >= julianday(?1) AND julianday(created_at) < julianday(?1)
     AND (title <> '' OR body <> '' OR image_path <> '')`,
    [new Date(madeAt).toISOString()],
  );
  return found !== null;
}
