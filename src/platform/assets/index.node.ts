export { assets } from './index.web';
export type { Assets, BuiltInFile } from './types';
