export type RemoteValue = {
  asText: () => string;
  asNumber: () => number;
  asBoolean: () => boolean;
  /** "static" when neither the service nor the app knows the key. */
  source: 'remote' | 'default' | 'static';
};

export type RemoteConfig = {
  /** Also brings back the values that an earlier run activated. */
  setDefaults: (defaults: Record<string, string | number | boolean>) => Promise<void>;
  /** Rejects when the service doesn't answer; the values stay as they were. */
  fetchAndActivate: () => Promise<void>;
  value: (key: string) => RemoteValue;
  all: () => Record<string, RemoteValue>;
};
