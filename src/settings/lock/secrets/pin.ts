import { keepTexts, type Texts } from '@/data/store/keptTexts';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import { hashMatches, hashSecret, isHashed } from './saltedHash';

const stored = storedText(StorageKeys.PASSWORD_STORE_KEY);

/** Tells whether it is stored. If not, the PIN before it still holds. */
export const savePassword = (pin: string): Promise<boolean> => keepTexts(passwordTexts(pin));

export const passwordTexts = (pin: string): Texts => stored.texts(hashSecret(inPlainDigits(pin)));

export async function passwordMatches(pin: string): Promise<boolean> {
  const known = await stored.get();
  if (known === null) return false;
  // Early versions kept the digits as they were typed.
  const spellings = [pin, inPlainDigits(pin)];
  if (isHashed(known)) return spellings.some((spelling) => hashMatches(known, spelling));
  if (!spellings.includes(known)) return false;
  await savePassword(pin);
  return true;
}

/** A phone can change its language, and with it the digits on its keyboard. */
const inPlainDigits = (pin: string): string =>
  // Arabic, Persian, Thai and wide ones stand in their own tables, from 0 on.
  pin.replaceAll(/[٠-٩۰-۹๐-๙０-９]/g, (digit) => String(digit.charCodeAt(0) % 16));
