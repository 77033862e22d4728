import { isRecord, isText } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedJson } from '@/data/store/storedValue';
import { withTimeout } from '@/app/runtime/waiting/withTimeout';
import { removeVillageDevice } from '../server/profile';
import { forgetVillage } from '../store/villageState';

const REMOVAL_MS = 5000;

/** Where the server sends the village's news to. */
export const villageDevice = storedJson(StorageKeys.VILLAGE_DEVICE, (stored) =>
  isRecord(stored) && stored.v === 1 && isText(stored.deviceId)
    ? { ...stored, deviceId: stored.deviceId }
    : null,
);

/** Leaves the village's pushes, and forgets who lives there. Waits a moment for the server, and never rejects. */
export async function signOutOfVillage(): Promise<void> {
  const device = await villageDevice.get();
  if (device)
    await withTimeout(removeVillageDevice(device.deviceId), REMOVAL_MS, 'leaving the village’s pushes').catch(
      () => undefined,
    );
  await villageDevice.set(null);
  forgetVillage();
}
