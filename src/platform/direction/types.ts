export type LayoutDirection = {
  /** Whether the interface runs right to left; the same for the whole run. */
  isRTL: () => boolean;
  /** Holds from the next start on. */
  force: (next: 'ltr' | 'rtl') => void;
  /** Starts the app again; rejects when the device can't. */
  reload: () => Promise<void>;
};
