export type Direction = 'ltr' | 'rtl';

export type LayoutDirection = {
  /** The same for the whole run. */
  current: () => Direction;
  /** Holds from the next start on. */
  force: (next: Direction) => void;
  /** Starts the app again; rejects when the device can't. */
  reload: () => Promise<void>;
};
