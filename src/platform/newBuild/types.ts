/**
 * A browser's page may outlive the build that it came with: what it has yet to load is gone from the server then. The
 * app starts anew with the build that is there, once for each.
 */
export type NewBuild = {
  /**
   * To be called when a file of the app is gone. Ends only if the app doesn't start anew, as when the user has turned to
   * something else meanwhile.
   */
  take: (isAwaited?: () => boolean) => Promise<void>;
  /** Asked before the app starts anew: gives the place to come back to, or null if it mustn't start anew now. */
  beforeTaking: (ask: () => string | null) => () => void;
  /** The place to come back to, told once. */
  takePlace: () => string | null;
};
