import type { KeyValue } from './types';

export const keyValue: KeyValue = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
  getMany: async (keys) => valuesOf(keys),
  async setMany(values) {
    const before = valuesOf(Object.keys(values));
    try {
      write(values);
    } catch (error) {
      // The storage is full: what is longer than before goes first, so that the old values fit again.
      for (const key of Object.keys(values)) localStorage.removeItem(key);
      write(before);
      throw error;
    }
  },
  async removeMany(keys) {
    for (const key of keys) localStorage.removeItem(key);
  },
  keys: async () => Object.keys(localStorage),
};

function valuesOf(keys: string[]): Record<string, string | null> {
  return Object.fromEntries(keys.map((key) => [key, localStorage.getItem(key)]));
}

function write(values: Record<string, string | null>) {
  for (const [key, value] of Object.entries(values)) if (value !== null) localStorage.setItem(key, value);
}
