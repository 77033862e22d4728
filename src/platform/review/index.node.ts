export { review } from './index.web';
export type { StoreReview } from './types';
