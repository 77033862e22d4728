import type { Splash } from './types';

/** The picture that the page shows before the app is there. */
export const splash: Splash = { hide: async () => document.getElementById('splash')?.remove() };
