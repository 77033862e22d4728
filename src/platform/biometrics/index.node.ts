export { biometrics } from './index.web';
