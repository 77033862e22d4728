import type { DeviceSetting } from './types';

export type { DeviceSetting } from './types';

const query = window.matchMedia('(prefers-reduced-motion: reduce)');

export const reducedMotion: DeviceSetting = {
  get: () => query.matches,
  subscribe(listener) {
    query.addEventListener('change', listener);
    return () => query.removeEventListener('change', listener);
  },
};

/** Browsers don't tell. */
export const screenReader: DeviceSetting = { get: () => false, subscribe: () => () => undefined };
