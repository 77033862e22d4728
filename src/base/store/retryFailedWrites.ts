import { appState } from '@/platform/appState';

const FIRST_RETRY_MS = 2000;
const LONGEST_RETRY_MS = 60_000;

type PendingWrites = {
  subscribe: (listener: () => void) => () => void;
  /** Whether something still waits to be written. */
  hasPending: () => boolean;
  write: () => Promise<unknown>;
  /** Called if writes that an earlier run of the app has left behind still fail after the start. */
  onStillWaiting?: () => void;
};

/**
 * Retries writes that failed because the storage was full: soon at first, then less often, and whenever the user
 * returns to the app.
 */
export function retryFailedWrites(pending: PendingWrites): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let retryDelayMs = FIRST_RETRY_MS;
  let isWriting = false;

  async function write() {
    clearTimeout(timer);
    if (isWriting) return;
    isWriting = true;
    await pending.write();
    isWriting = false;
    retryDelayMs = Math.min(retryDelayMs * 2, LONGEST_RETRY_MS);
    scheduleRetry();
  }

  function scheduleRetry() {
    clearTimeout(timer);
    if (pending.hasPending()) timer = setTimeout(write, retryDelayMs);
    else retryDelayMs = FIRST_RETRY_MS;
  }

  const unsubscribers = [
    pending.subscribe(scheduleRetry),
    appState.subscribe(() => {
      if (appState.current() === 'active') void write();
    }),
  ];
  async function writeOnStart() {
    await write();
    if (pending.hasPending()) pending.onStillWaiting?.();
  }
  void writeOnStart();
  return () => {
    clearTimeout(timer);
    unsubscribers.forEach((stop) => stop());
  };
}
