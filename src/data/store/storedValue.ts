import { keyValue } from '@/platform/keyValue';
import { syncedWriteHappened } from '@/sync/syncedWriteHappened';
import { writeEnded } from './troubles';
import { isFiniteNumber, isText, parseJson } from './json';
import { keepUnreadable, noteStored } from './unreadable';

export type StoredValue<T, Written = T> = {
  /** Never rejects: what can't be read is the default. */
  get: () => Promise<T>;
  /** Never rejects; tells whether the value is stored. */
  set: (value: Written) => Promise<boolean>;
};

/** The sync is told of a value that it carries, once it is stored. */
type Options = { synced?: boolean };

/** JSON text; null removes the key. `read` gets nothing when nothing usable is stored. */
export function storedJson<T>(
  key: string,
  read: (stored: unknown) => T,
  options?: Options,
): StoredValue<T, unknown> {
  return {
    get: () => readJson(key, read).catch(() => read(undefined)),
    set: (value) => write(key, value === null || value === undefined ? null : JSON.stringify(value), options),
  };
}

/** The text as it is: ids, days and styles. */
export function storedText(key: string, options?: Options): StoredValue<string | null> {
  return { get: () => readText(key), set: (text) => write(key, text, options) };
}

/** "true", or no key at all. */
export function storedFlag(key: string): StoredValue<boolean> {
  return {
    get: async () => (await readText(key)) === 'true',
    set: (isOn) => write(key, isOn ? 'true' : null),
  };
}

export const storedNumber = (key: string): StoredValue<number | null, unknown> =>
  storedJson(key, (stored) => (isFiniteNumber(stored) ? stored : null));

/** A list of texts that grows one by one. */
export function storedSet(key: string) {
  const read = (stored: unknown): string[] => (Array.isArray(stored) ? stored.filter(isText) : []);
  const { get, set } = storedJson(key, read);
  let adding: Promise<void> = Promise.resolve();

  const addNow = async (member: string) => {
    // Not through `get`: a list that can't be read isn't empty, and must not be replaced.
    const members = await readJson(key, read);
    if (!members.includes(member)) await set([...members, member]);
  };

  return {
    get,
    add: (member: string): Promise<void> => {
      adding = adding.then(() => addNow(member)).catch(() => undefined);
      return adding;
    },
    clear: () => set(null),
  };
}

export async function readText(key: string): Promise<string | null> {
  return keyValue.get(key).catch(() => null);
}

/** Rejects when the device refuses. */
async function readJson<T>(key: string, read: (stored: unknown) => T): Promise<T> {
  const text = await keyValue.get(key);
  const value = read(parseJson(text ?? ''));
  noteStored(key, text, value, read(undefined));
  return value;
}

async function replace(key: string, text: string) {
  await keepUnreadable(key);
  await keyValue.set(key, text);
}

async function write(key: string, text: string | null, { synced = false }: Options = {}): Promise<boolean> {
  try {
    if (text === null) await keyValue.remove(key);
    else await replace(key, text);
  } catch {
    writeEnded({ isStored: false });
    return false;
  }
  writeEnded({ isStored: true });
  if (synced) syncedWriteHappened();
  return true;
}
