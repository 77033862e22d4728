import { keyValue } from '@/platform/keyValue';
import { syncedWriteHappened } from './syncedWriteHappened';
import { writeEnded } from './troubles';
import { keepUnreadable } from './unreadable';

/** What other devices hold, too: the sync hears of each write that has landed. */
const travelling = new Set<string>();
export const tellSyncOf = (name: string) => void travelling.add(name);

/** By their keys. */
export type Texts = Readonly<Record<string, string>>;
/** Keeps texts, perhaps together with others that have changed with them. */
export type KeepTexts = (texts: Texts) => Promise<boolean>;

/** Null when nothing is kept. Rejects when the device refuses. */
export const readText = (key: string): Promise<string | null> => keyValue.get(key);

/** Rejects when the device refuses. */
export const readTexts = (keys: string[]): Promise<Record<string, string | null>> => keyValue.getMany(keys);

/** Rejects when the device refuses. */
export const keysStartingWith = async (prefix: string): Promise<string[]> =>
  (await keyValue.keys()).filter((key) => key.startsWith(prefix));

/** All of them or none. Never rejects: the user is told of a full storage, the caller whether they are kept. */
export const keepTexts = (texts: Texts, name?: string): Promise<boolean> =>
  writeTold(
    Object.keys(texts),
    async () => {
      for (const key of Object.keys(texts)) await keepUnreadable(key);
      const [only, ...more] = Object.entries(texts);
      if (only && more.length === 0) await keyValue.set(...only);
      else await keyValue.setMany(texts);
    },
    name,
  );

export const keepText = (key: string, text: string, name?: string) => keepTexts({ [key]: text }, name);

export const forgetTexts = (keys: string[]): Promise<boolean> =>
  writeTold(keys, () => keyValue.removeMany(keys));

/** Tells who has to know how a write under these names has ended: the user, the sync and the caller. */
export async function writeTold(
  names: string[],
  task: () => Promise<unknown>,
  label = names.join(),
): Promise<boolean> {
  try {
    await task();
  } catch (error) {
    console.warn(`[${label}] write failed:`, error);
    writeEnded(names.join(), { isStored: false });
    return false;
  }
  writeEnded(names.join(), { isStored: true });
  for (const name of names) if (travelling.has(name)) syncedWriteHappened();
  return true;
}
