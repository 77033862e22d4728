import { withTimeout } from '@/app/runtime/waiting/withTimeout';

/** So old what this device knows may be when something is spent. */
export const PULL_FRESH_MS = 30_000;
export const PULL_WAIT_MS = 1000;

export type SyncPullSource = {
  pullNow: () => Promise<boolean>;
  /** In milliseconds. */
  lastPulledAt: () => number | null;
};

/** What another device has spent should be known here before this one spends, but never keeps the user waiting. */
export function createPullBeforeSpend(source: () => SyncPullSource | null) {
  let underWay: Promise<boolean> | null = null;

  const pull = (from: SyncPullSource): Promise<boolean> =>
    (underWay ??= from
      .pullNow()
      .catch(() => false)
      .finally(() => (underWay = null)));

  return {
    prefetch() {
      const from = source();
      if (from) void pull(from);
    },
    /** Answers at once when there is nothing to wait for. */
    beforeSpend(): 'off' | 'fresh' | Promise<'pulled' | 'failed' | 'timeout'> {
      const from = source();
      if (!from) return 'off';
      const last = from.lastPulledAt();
      if (last !== null && Date.now() - last <= PULL_FRESH_MS) return 'fresh';
      return withTimeout(pull(from), PULL_WAIT_MS, 'The pull').then(
        (isPulled) => (isPulled ? 'pulled' : 'failed'),
        () => 'timeout',
      );
    },
  };
}
