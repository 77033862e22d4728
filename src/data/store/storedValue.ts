import { inChain } from './inChain';
import { isFiniteNumber, isText, parseJson } from './json';
import { forgetTexts, keepText, readText, tellSyncOf, type Texts } from './keptTexts';
import { noteStored } from './unreadable';

export type StoredValue<T, Written = T> = {
  /** Never rejects: what can't be read is the default. */
  get: () => Promise<T>;
  /** Rejects when the device refuses, for those who must know that from a default. */
  read: () => Promise<T>;
  /** Never rejects; tells whether the value is stored. A full storage is told to the user. */
  set: (value: Written) => Promise<boolean>;
  /** For `keepTexts`, which stores what changes together all at once. */
  texts: (value: Written) => Texts;
};

type StoredText = Omit<StoredValue<string | null>, 'texts'> & { texts: (text: string) => Texts };

/** The sync is told of a value that it carries, once it is stored. */
type Options = { synced?: boolean };

/** JSON text; null removes the key. `read` gets nothing when nothing usable is stored. */
export function storedJson<T>(
  key: string,
  read: (stored: unknown) => T,
  options?: Options,
): StoredValue<T, unknown> {
  const { set, ...stored } = storedAs(key, (text) => read(parseJson(text ?? '')), options);
  return {
    ...stored,
    set: (value) => set(value === null || value === undefined ? null : JSON.stringify(value)),
    texts: (value) => ({ [key]: JSON.stringify(value ?? null) }),
  };
}

/** The text as it is: ids, days and styles. */
export const storedText = (key: string, options?: Options): StoredText => ({
  ...storedAs(key, (text) => text, options),
  texts: (text) => ({ [key]: text }),
});

/** "true", or no key at all. */
export function storedFlag(key: string): StoredValue<boolean> {
  const { set, ...stored } = storedAs(key, (text) => text === 'true');
  return { ...stored, set: (isOn) => set(isOn ? 'true' : null), texts: (isOn) => ({ [key]: String(isOn) }) };
}

export const storedNumber = (key: string): StoredValue<number | null, unknown> =>
  storedJson(key, (stored) => (isFiniteNumber(stored) ? stored : null));

/** A list of texts that grows one by one. */
export function storedSet(key: string) {
  const { get, read, set } = storedJson(key, (stored): string[] =>
    Array.isArray(stored) ? stored.filter(isText) : [],
  );
  const inOrder = inChain();
  return {
    get,
    read,
    add: (member: string): Promise<void> =>
      inOrder(async () => {
        // Not through `get`: a list that can't be read isn't empty, and must not be replaced.
        const members = await read();
        if (!members.includes(member)) await set([...members, member]);
      }),
    clear: () => set(null),
  };
}

function storedAs<T>(
  key: string,
  parse: (text: string | null) => T,
  { synced = false }: Options = {},
): Omit<StoredValue<T, string | null>, 'texts'> {
  if (synced) tellSyncOf(key);
  const read = async () => {
    const text = await readText(key);
    const value = parse(text);
    noteStored(key, text, value, parse(null));
    return value;
  };
  return {
    read,
    get: () => read().catch(() => parse(null)),
    set: (text) => (text === null ? forgetTexts([key]) : keepText(key, text)),
  };
}
