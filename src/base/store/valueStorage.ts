import { keyValue } from '@/platform/keyValue';
import { syncedWriteHappened } from './synced/syncedWriteHappened';
import { recordWriteResult } from './troubles';
import { backUpUnreadable } from './unreadable';

/** Keys whose records are synced: the sync is notified after each write. */
const syncedNames = new Set<string>();
export const markAsSynced = (name: string) => void syncedNames.add(name);

/** The strings to store, by key. */
export type StoredValues = Readonly<Record<string, string>>;
/** Stores values. Callers may replace it to store further values in the same write. */
export type StoreValues = (values: StoredValues) => Promise<boolean>;

/** Reads a stored value; null if there is none. Rejects if the storage can't be read. */
export const readStoredValue = (key: string): Promise<string | null> => keyValue.get(key);

/** Reads several stored values. Rejects if the storage can't be read. */
export const readStoredValues = (keys: string[]): Promise<Record<string, string | null>> =>
  keyValue.getMany(keys);

/** Returns the stored keys that begin with a prefix. Rejects if the storage can't be read. */
export const keysStartingWith = async (prefix: string): Promise<string[]> =>
  (await keyValue.keys()).filter((key) => key.startsWith(prefix));

/**
 * Stores values in one write, either all or none, and returns whether that worked. Never rejects; if the storage is
 * full, the user is notified.
 */
export const storeValues = (values: StoredValues, name?: string): Promise<boolean> =>
  writeAndReport(
    Object.keys(values),
    async () => {
      for (const key of Object.keys(values)) await backUpUnreadable(key);
      const [only, ...more] = Object.entries(values);
      if (only && more.length === 0) await keyValue.set(...only);
      else await keyValue.setMany(values);
    },
    name,
  );

export const storeValue = (key: string, text: string, name?: string) => storeValues({ [key]: text }, name);

export const removeStoredValues = (keys: string[]): Promise<boolean> =>
  writeAndReport(keys, () => keyValue.removeMany(keys));

/** Runs a write, and reports its result to the user, the sync and the caller. */
export async function writeAndReport(
  names: string[],
  task: () => Promise<unknown>,
  label = names.join(),
): Promise<boolean> {
  try {
    await task();
  } catch (error) {
    console.warn(`[${label}] write failed:`, error);
    recordWriteResult(names, { isStored: false });
    return false;
  }
  recordWriteResult(names, { isStored: true });
  for (const name of names) if (syncedNames.has(name)) syncedWriteHappened();
  return true;
}
