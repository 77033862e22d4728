import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import type { NotesConnection } from './connection';
import { withMending } from './rescue/withMending';
import { sharedDbQueue } from './sharedDb';

/** `now` is the one time of the whole write, for its bookkeeping columns. */
type Write<T> = (db: NotesConnection, now: string) => Promise<T>;

/** One job in one transaction. */
export const inOneJob = <T>(label: string, write: Write<T>): Promise<T> =>
  sharedDbQueue.add(
    ({ db }) => withMending(() => db.withTransactionAsync(() => write(db, new Date().toISOString()))),
    label,
  );

/** A change by the user: the sync hears of it once it has landed. */
export async function writeLocally<T>(label: string, write: Write<T>): Promise<T> {
  const result = await inOneJob(label, write);
  syncedWriteHappened();
  return result;
}
