import type { InstallFacts } from './types';

export const install: InstallFacts = {
  time: async () => null,
  referrer: async () => null,
  canGiveAttributionToken: () => false,
  attributionToken: async () => ({ ok: false, error: 'unavailable' }),
};
