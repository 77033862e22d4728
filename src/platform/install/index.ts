import { getInstallationTimeAsync, getInstallReferrerAsync } from 'expo-application';
import type { InstallFacts } from './types';

export type { AttributionToken, InstallFacts } from './types';

export const install: InstallFacts = {
  time: async () => (await getInstallationTimeAsync()).getTime(),
  referrer: async () => (process.env.EXPO_OS === 'android' ? getInstallReferrerAsync() : null),
  canGiveAttributionToken: () => false,
  attributionToken: async () => ({ ok: false, error: 'unavailable' }),
};
