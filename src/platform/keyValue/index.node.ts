import type { KeyValue } from './types';

export type { KeyValue } from './types';

/** What tests find stored, or put there. */
export const stored = new Map<string, string>();

export const keyValue: KeyValue = {
  get: async (key) => stored.get(key) ?? null,
  set: async (key, value) => void stored.set(key, value),
  remove: async (key) => void stored.delete(key),
  getMany: async (keys) => Object.fromEntries(keys.map((key) => [key, stored.get(key) ?? null])),
  async setMany(values) {
    for (const [key, value] of Object.entries(values)) stored.set(key, value);
  },
  async removeMany(keys) {
    for (const key of keys) stored.delete(key);
  },
  keys: async () => [...stored.keys()],
};
