export { share } from './index.web';
export type { Share, ShareFilesOptions } from './types';
