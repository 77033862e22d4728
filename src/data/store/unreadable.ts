import { hashOf } from '@/app/runtime/random';
import { keyValue } from '@/platform/keyValue';
import { StorageKeys } from './StorageKeys';

const texts = new Map<string, string>();

const placeOf = (key: string) => `${StorageKeys.UNREADABLE_PREFIX}${key}`;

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
  if ((await keyValue.get(placeOf(key))) === null) await keyValue.set(placeOf(key), text);
  texts.delete(key);
}

/** The same number for the same damage, also once a new value has taken the place; null when there was none. */
export async function damageOf(key: string): Promise<number | null> {
  const text = texts.get(key) ?? (await keyValue.get(placeOf(key)));
  return text === null ? null : hashOf(text);
}
