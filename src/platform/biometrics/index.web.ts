import type { Biometrics } from './types';

export const biometrics: Biometrics = {
  isSupported: false,
  isAvailable: async () => false,
  prompt: async () => ({ success: false, error: 'not_available' }),
};
