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

/**
 * Whether a value that was read is damaged, or has taken the place of one that was; null when it is as it was written.
 * The same damage has the same number.
 */
export async function damageOf(key: string): Promise<{ isReplaced: boolean; number: number } | null> {
  const open = texts.get(key);
  const text = open ?? (await keyValue.get(placeOf(key)));
  return text === null ? null : { isReplaced: open === undefined, number: hashOf(text) };
}
