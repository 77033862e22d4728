import type { Analytics } from './types';

export type { Analytics, ConsentMap } from './types';

const sent = async () => undefined;

/** No service is connected: nothing leaves the device. */
export const analytics: Analytics = {
  logEvent: sent,
  logScreenView: sent,
  setUserId: sent,
  setUserProperty: sent,
  setConsent: sent,
  appInstanceId: async () => null,
};
