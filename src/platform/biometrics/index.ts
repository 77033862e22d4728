import { authenticateAsync, hasHardwareAsync, isEnrolledAsync } from 'expo-local-authentication';
import type { Biometrics } from './types';

export type { BiometricResult, Biometrics } from './types';

export const biometrics: Biometrics = {
  isSupported: true,
  isAvailable: async () => (await hasHardwareAsync()) && (await isEnrolledAsync()),
  prompt: (texts) => authenticateAsync(texts),
};
