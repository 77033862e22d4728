import { storedNumber } from '@/data/store/storedValue';
import { StorageKeys } from '@/data/store/StorageKeys';
import type { DeviceStateKey } from './deviceStateRules';

const writtenAt = (key: DeviceStateKey) =>
  storedNumber(`${StorageKeys.SYNC_DEVICE_STATE_PREFIX}written:${key}`);

/** For a choice whose time counts: said when the user makes it. */
export async function noteDeviceStateWritten(key: DeviceStateKey, at = Date.now()): Promise<void> {
  await writtenAt(key).set(at);
}

export const deviceStateWrittenAt = (key: DeviceStateKey): Promise<number | null> => writtenAt(key).get();
