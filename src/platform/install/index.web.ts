import type { InstallInfo } from './types';

export const install: InstallInfo = {
  time: async () => null,
  referrer: async () => null,
  canReadAttributionToken: () => false,
  readAttributionToken: async () => ({ ok: false, error: 'unavailable' }),
};
