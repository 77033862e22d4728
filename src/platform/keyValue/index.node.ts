import type { KeyValue } from './types';

export type { KeyValue } from './types';

/** Keeps texts in `held`. `beforeChange` gets what is to be written, and refuses it by throwing. */
export function keyValueIn(
  held: Map<string, string>,
  beforeChange: (written?: Record<string, string>) => void = () => undefined,
): KeyValue {
  const write = (texts: Record<string, string>) => {
    beforeChange(texts);
    for (const [key, text] of Object.entries(texts)) held.set(key, text);
  };
  const remove = (keys: readonly string[]) => {
    beforeChange();
    for (const key of keys) held.delete(key);
  };
  return {
    get: async (key) => held.get(key) ?? null,
    set: async (key, text) => write({ [key]: text }),
    remove: async (key) => remove([key]),
    getMany: async (keys) => Object.fromEntries(keys.map((key) => [key, held.get(key) ?? null])),
    setMany: async (texts) => write(texts),
    removeMany: async (keys) => remove(keys),
    keys: async () => [...held.keys()],
  };
}

/** What tests find stored, or put there. */
export const stored = new Map<string, string>();

export const keyValue = keyValueIn(stored);
