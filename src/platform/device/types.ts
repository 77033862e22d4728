/** Null is what the device doesn't tell. */
export type Device = {
  platform: 'android' | 'ios' | 'web';
  model: string | null;
  appVersion: string | null;
  buildNumber: string | null;
  /** Stays the same when the app is installed anew. */
  id: () => Promise<string | null>;
};
