export { haptics } from './index.web';
export type { Haptics } from './types';
