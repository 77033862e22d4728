import type { Biometrics } from './types';

export const biometrics: Biometrics = {
  isOffered: false,
  isAvailable: async () => false,
  prompt: async () => ({ success: false, error: 'not_available' }),
};
