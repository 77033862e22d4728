import { database } from '@/data/db/database';
import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { conflictCopiesChanged } from './conflictCopiesVersion';

/** The copy stays stored, and can be brought back. False when it was put away already. */
export const putAwayConflictCopy = (uniqueId: string) => announced(database.dismissConflictCopy(uniqueId));

export const bringBackConflictCopy = (uniqueId: string) =>
  announced(database.undismissConflictCopy(uniqueId));

async function announced(write: Promise<boolean>): Promise<boolean> {
  const isChanged = await write;
  if (isChanged) {
    conflictCopiesChanged();
    syncedWriteHappened();
  }
  return isChanged;
}
