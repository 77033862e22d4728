import { keyValue } from '@/platform/keyValue';
import { writeEnded } from './troubles';
import { keepUnreadable } from './unreadable';

/** Null when nothing is kept. Rejects when the device refuses. */
export const readText = (key: string): Promise<string | null> => keyValue.get(key);

/** Rejects when the device refuses. */
export const readTexts = (keys: string[]): Promise<Record<string, string | null>> => keyValue.getMany(keys);

/** Rejects when the device refuses. */
export const keysStartingWith = async (prefix: string): Promise<string[]> =>
  (await keyValue.keys()).filter((key) => key.startsWith(prefix));

/** All of them or none. Never rejects: the user is told of a full storage, the caller whether they are kept. */
export const keepTexts = (texts: Record<string, string>, name?: string): Promise<boolean> =>
  write(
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

export const forgetTexts = (keys: string[]): Promise<boolean> => write(keys, () => keyValue.removeMany(keys));

async function write(keys: string[], task: () => Promise<void>, name = keys.join()): Promise<boolean> {
  try {
    await task();
  } catch (error) {
    console.warn(`[${name}] write failed:`, error);
    writeEnded(keys.join(), { isStored: false });
    return false;
  }
  writeEnded(keys.join(), { isStored: true });
  return true;
}
