import type { Device } from './types';

export const device: Device = {
  platform: 'android',
  model: 'Test phone',
  appVersion: '1.0.0',
  buildNumber: '1',
  browser: null,
  id: async () => 'test-device',
};
