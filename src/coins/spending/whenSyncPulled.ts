import { pullBeforeSpend } from './pullBeforeSpend';

/** Before something is spent that another device may have spent too. The action always runs, once. */
export function whenSyncPulled(action: () => void) {
  const waiting = pullBeforeSpend.beforeSpend();
  if (typeof waiting === 'string') action();
  else void waiting.finally(() => setTimeout(action, 0));
}
