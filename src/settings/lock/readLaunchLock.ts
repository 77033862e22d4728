import { StorageKeys } from '@/data/store/StorageKeys';
import { keyValue } from '@/platform/keyValue';

/** Rejects when the device refuses to tell: an unknown answer never opens the journal. */
export const readLaunchLock = async (): Promise<boolean> =>
  (await keyValue.get(StorageKeys.PASSWORD_TOGGLE)) === 'true';
