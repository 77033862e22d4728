import Constants from 'expo-constants';
import type { Device } from './types';

export type { Device } from './types';

export const device: Device = {
  platform: 'web',
  model: null,
  appVersion: Constants.expoConfig?.version ?? null,
  buildNumber: null,
  id: async () => null,
};
