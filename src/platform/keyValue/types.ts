/** Small texts by key. Every operation rejects when the device refuses. */
export type KeyValue = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  getMany: (keys: string[]) => Promise<Record<string, string | null>>;
  /** Either all of them are stored or none. */
  setMany: (values: Record<string, string>) => Promise<void>;
  removeMany: (keys: string[]) => Promise<void>;
  keys: () => Promise<string[]>;
};
