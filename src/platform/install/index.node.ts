export { install } from './index.web';
export type { AttributionToken, InstallFacts } from './types';
