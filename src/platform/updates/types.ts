export type UpdateType = 'flexible' | 'immediate';

/** The store's update of the running app. */
export type AppUpdates = {
  check: () => Promise<{ updateAvailable: boolean; immediateAllowed: boolean }>;
  /** Whether the update has started. */
  start: (type?: UpdateType) => Promise<boolean>;
  subscribe: (event: string, listener: (detail: unknown) => void) => () => void;
};
