import { StorageKeys } from '@/data/store/StorageKeys';
import { keyValue } from '@/platform/keyValue';
import { isRTL } from './direction';
import type { Language } from './languages';
import { loadLanguage } from './loadLanguage';
import { applyRTLForLocale, restartForDirection } from './restart';

let lastChange: Promise<unknown> = Promise.resolve();

/**
 * Stores the choice, and answers whether the interface can speak the language at once. One that runs the other way
 * has to wait for the next start, which the user is asked for. Rejects when the choice can't be kept.
 */
export function changeLanguage(language: Language): Promise<boolean> {
  const change = lastChange.then(() => changeTo(language));
  lastChange = change.catch(() => undefined);
  return change;
}

async function changeTo(language: Language): Promise<boolean> {
  await loadLanguage(language);
  const before = await keyValue.get(StorageKeys.LANGUAGE);
  await keyValue.set(StorageKeys.LANGUAGE, language);
  if (!applyRTLForLocale(language)) return true;

  const takeBack = () => {
    applyRTLForLocale(isRTL() ? 'ar' : 'en');
    const write =
      before === null ? keyValue.remove(StorageKeys.LANGUAGE) : keyValue.set(StorageKeys.LANGUAGE, before);
    write.catch((error: unknown) => console.warn('[Settings] write failed:', error));
  };
  restartForDirection({ locale: language, onSettled: () => undefined, onCancel: takeBack });
  return false;
}
