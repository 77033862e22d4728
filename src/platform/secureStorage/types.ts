/** For secrets such as sign-in tokens; keys consist of letters, digits, ".", "-" and "_". */
export type SecureStorage = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, secret: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  /** Whether secrets may still be there after the app was deleted and installed anew, as on iPhones. */
  outlivesApp: boolean;
};
