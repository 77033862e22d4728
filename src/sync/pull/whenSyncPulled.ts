/** Before something is spent that another device may have spent too. */
// TODO: wait for what other devices have changed, as soon as there is a sync.
export function whenSyncPulled(callback: () => void) {
  callback();
}
