import { getInstallationTimeAsync, getInstallReferrerAsync } from 'expo-application';
import type { InstallInfo } from './types';

export type { AttributionToken, InstallInfo as InstallFacts } from './types';

export const install: InstallInfo = {
  time: async () => (await getInstallationTimeAsync()).getTime(),
  referrer: async () => (process.env.EXPO_OS === 'android' ? getInstallReferrerAsync() : null),
  canReadAttributionToken: () => false,
  readAttributionToken: async () => ({ ok: false, error: 'unavailable' }),
};
