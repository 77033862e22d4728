import { keyValue } from '@/platform/keyValue';
import { StorageKeys } from './StorageKeys';

const texts = new Map<string, string>();

/** Tells what a stored text was taken for. One that gave nothing may still hold what its user would miss. */
export function noteStored(key: string, text: string | null, value: unknown, nothing: unknown) {
  const taken = JSON.stringify(value);
  if (text !== null && text !== taken && taken === JSON.stringify(nothing)) texts.set(key, text);
  else texts.delete(key);
}

/** Comes before each write: an unreadable text is kept beside its key. Rejects when there is no room for it. */
export async function keepUnreadable(key: string): Promise<void> {
  const text = texts.get(key);
  if (text === undefined) return;
  const place = `${StorageKeys.UNREADABLE_PREFIX}${key}`;
  if ((await keyValue.get(place)) === null) await keyValue.set(place, text);
  texts.delete(key);
}
