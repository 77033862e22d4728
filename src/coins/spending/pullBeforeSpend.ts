import { createPullBeforeSpend, type SyncPullSource } from './createPullBeforeSpend';

let source: SyncPullSource | null = null;

/** Null while the sync is off: nothing waits for it then. */
export function setSyncPullSource(next: SyncPullSource | null) {
  source = next;
}

export const pullBeforeSpend = createPullBeforeSpend(() => source);
