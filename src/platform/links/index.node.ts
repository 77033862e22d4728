export { links } from './index.web';
export type { Links } from './types';
