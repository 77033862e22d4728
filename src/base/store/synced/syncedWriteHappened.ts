type Listener = () => void;

const listeners = new Set<Listener>();

/** Notifies the sync. Called by the owner of synced data each time it has stored a local change. */
export function syncedWriteHappened() {
  for (const listener of listeners) {
    try {
      listener();
    } catch (error) {
      console.warn('[sync] a local-write listener failed', error);
    }
  }
}

/** Returns a function that unsubscribes. */
export function subscribeSyncedWrites(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
