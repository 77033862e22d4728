/** The store's question for a rating. */
export type StoreReview = {
  isAvailable: () => Promise<boolean>;
  request: () => Promise<void>;
};
