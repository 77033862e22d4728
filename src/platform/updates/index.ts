/** The store's update of the running app. No store is connected that could bring it. */
export const updates = {
  /** Whether the update has started. An immediate one keeps the user waiting for it. */
  start: async (_type: 'flexible' | 'immediate') => false,
};
