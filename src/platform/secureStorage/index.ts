import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { SecureStorage } from './types';

export type { SecureStorage } from './types';

export const secureStorage: SecureStorage = {
  get: (key) => getItemAsync(key),
  /** Stores the secret so that the app can also read it in the background while an iPhone is locked. */
  set: (key, secret) => setItemAsync(key, secret, { keychainAccessible: AFTER_FIRST_UNLOCK }),
  remove: (key) => deleteItemAsync(key),
  survivesUninstall: true,
};
