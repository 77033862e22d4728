export { biometrics } from './index.web';
export type { BiometricResult, Biometrics } from './types';
