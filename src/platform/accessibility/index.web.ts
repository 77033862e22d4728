import type { DeviceSetting, SpokenView } from './types';

/** In browsers only what has a role can have a name, and only a picture hides what it holds. */
export const spokenAs = (words: string | undefined): SpokenView =>
  words === undefined ? {} : { role: 'img', 'aria-label': words };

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
