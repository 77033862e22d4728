import type { Splash } from './types';

/** Browsers show none. */
export const splash: Splash = { hide: async () => undefined };
