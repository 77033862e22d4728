import { createStore } from '@/app/runtime/store';
import type { SyncRecord } from '../wire/syncWire';

/** Grows whenever other versions of entries may have come or gone. */
export const conflictCopiesVersion = createStore(0);

export const conflictCopiesChanged = () => conflictCopiesVersion.set((version) => version + 1);

/** With an entry its other versions go, too. */
export function conflictCopiesAfterApply({ records }: { records: readonly SyncRecord[] }) {
  if (records.some(({ kind }) => kind === 'conflict_copy' || kind === 'note')) conflictCopiesChanged();
}
