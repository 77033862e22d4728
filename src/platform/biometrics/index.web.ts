import type { Biometrics } from './types';

export const biometrics: Biometrics = {
  isAvailable: async () => false,
  prompt: async () => ({ success: false, error: 'not_available' }),
};
