import { StorageKeys } from '@/data/store/StorageKeys';
import { storedFlag } from '@/data/store/storedValue';

/** Rejects when the device refuses to tell: an unknown answer never opens the journal. */
export const readLaunchLock = (): Promise<boolean> => storedFlag(StorageKeys.PASSWORD_TOGGLE).read();
