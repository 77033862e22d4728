import { StorageKeys } from '@/data/store/StorageKeys';
import { storedJson } from '@/data/store/storedValue';

const isTrue = (stored: unknown) => stored === true;

export const lockSwitch = storedJson(StorageKeys.PASSWORD_TOGGLE, isTrue);

/** Whether a face or a fingerprint opens the journal too, while it is locked. */
export const biometricSwitch = storedJson(StorageKeys.BIOMETRIC_ENABLED, isTrue);
