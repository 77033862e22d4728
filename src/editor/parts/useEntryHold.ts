import { useEffect, useEffectEvent } from 'react';
import type { EntryHold, EntryHolds } from './createEntryHolds';

/** Holds Done and leaving for as long as the part stands. */
export function useEntryHold(holds: EntryHolds, hold: EntryHold): void {
  const latest = useEffectEvent(() => hold);
  useEffect(() => holds.add(() => latest()), [holds]);
}
