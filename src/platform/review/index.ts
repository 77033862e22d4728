import { isAvailableAsync, requestReview } from 'expo-store-review';
import type { StoreReview } from './types';

export type { StoreReview } from './types';

export const review: StoreReview = { isAvailable: isAvailableAsync, request: requestReview };
