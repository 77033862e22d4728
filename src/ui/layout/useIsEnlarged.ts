import { useSyncExternalStore } from 'react';

/** Two fingers hardly ever return to exactly 1. */
const isEnlarged = () => (globalThis.visualViewport?.scale ?? 1) > 1.01;

function subscribe(listener: () => void) {
  globalThis.visualViewport?.addEventListener('resize', listener);
  return () => globalThis.visualViewport?.removeEventListener('resize', listener);
}

/** Whether two fingers have enlarged the page in the browser. A finger should then move it. */
export const useIsEnlarged = (): boolean => useSyncExternalStore(subscribe, isEnlarged, isEnlarged);
