import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { SecureStorage } from './types';

export type { SecureStorage } from './types';

export const secureStorage: SecureStorage = {
  get: (key) => getItemAsync(key),
  set: (key, secret) => setItemAsync(key, secret),
  remove: (key) => deleteItemAsync(key),
};
