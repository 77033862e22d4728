import { useSyncExternalStore } from 'react';

const OFTEN_ENOUGH_MS = 60_000;

function subscribe(onChange: () => void) {
  const timer = setInterval(onChange, OFTEN_ENOUGH_MS);
  return () => clearInterval(timer);
}

/** The minutes between local and universal time. As a key, it draws times of day anew for those who travel. */
export const useUtcOffset = (): number =>
  useSyncExternalStore(subscribe, () => new Date().getTimezoneOffset());
