import { keyValue } from '@/platform/keyValue';
import { StorageKeys } from './StorageKeys';

const texts = new Map<string, string>();

const placeOf = (key: string) => `${StorageKeys.UNREADABLE_PREFIX}${key}`;
const countOf = (key: string) => `${placeOf(key)}:times`;

/** Tells what a stored text was taken for. One that gave nothing may still hold what its user would miss. */
export function noteStored(key: string, text: string | null, value: unknown, nothing: unknown) {
  const taken = JSON.stringify(value);
  if (text !== null && text !== taken && taken === JSON.stringify(nothing)) texts.set(key, text);
  else texts.delete(key);
}

/** Comes before each write: an unreadable text is kept beside its key. Rejects when there is no room for it. */
export async function keepUnreadable(key: string, putAside = besideKey): Promise<void> {
  const text = texts.get(key);
  if (text === undefined) return;
  if (text) await putAside(key, text);
  await keyValue.set(countOf(key), String(await timesUnreadable(key)));
  texts.delete(key);
}

async function besideKey(key: string, text: string): Promise<void> {
  if ((await keyValue.get(placeOf(key))) === null) await keyValue.set(placeOf(key), text);
}

/** The text of a file. One that was there before and has gone missing is unreadable, not empty. */
export async function textOrMissing(name: string, text: string | null): Promise<string | null> {
  const isKnown = (await keyValue.get(countOf(name))) !== null;
  if (text === null) return isKnown ? '' : null;
  // Without room for it, the next time will do.
  if (!isKnown) await keyValue.set(countOf(name), '0').catch(() => undefined);
  return text;
}

/** How often what was stored under the key could not be read, up to now. */
export async function timesUnreadable(key: string): Promise<number> {
  const before = Number((await keyValue.get(countOf(key))) ?? 0);
  return texts.has(key) ? before + 1 : before;
}
