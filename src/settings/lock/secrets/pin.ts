import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import { hashMatches, hashSecret, isHashed } from './saltedHash';

const stored = storedText(StorageKeys.PASSWORD_STORE_KEY);

/** Tells whether it is stored. If not, the PIN before it still holds. */
export const savePassword = (pin: string): Promise<boolean> => stored.set(hashSecret(pin));

export async function passwordMatches(pin: string): Promise<boolean> {
  const known = await stored.get();
  if (known === null) return false;
  if (isHashed(known)) return hashMatches(known, pin);
  // Early versions kept the digits themselves.
  if (known !== pin) return false;
  await savePassword(pin);
  return true;
}
