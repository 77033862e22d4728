export { biometrics } from './index.web';
export type { Biometrics } from './types';
