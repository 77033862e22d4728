export { DevPage } from './DevPage';
export { DevTools } from './DevTools';
export { FlagOverridesScreen } from './flags/FlagOverridesScreen';
export { QaTools } from './QaTools';
