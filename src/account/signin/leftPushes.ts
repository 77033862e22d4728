import { askServer } from '@/app/remote/askServer';
import { createQuietQueue } from '@/app/runtime/waiting/createQueue';
import { isText } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import { storedPushToken } from '@/sync/wire/createSyncDeviceRegistration';
import { villageDevice } from '@/village/account/signOutOfVillage';

/** The push token under which the server may still send this device the news of an account that was left. */
const leftToken = storedText(StorageKeys.LEFT_PUSH_TOKEN);

const queue = createQuietQueue();

/** Before a sign-out, which may happen without a connection. */
export async function leavePushes(): Promise<void> {
  const token = (await storedPushToken.get()) ?? (await villageDevice.get())?.token;
  if (isText(token)) await leftToken.set(token);
}

/** Has the server forget the device, as soon as it can be asked. */
export const endLeftPushes = (): Promise<void> =>
  queue(async () => {
    const token = await leftToken.get();
    if (!token) return;
    const answer = await askServer('/pushes/end', { asGuest: true, body: { token }, read: () => true });
    if (answer.status !== 'ok') return;
    // An account that has signed in meanwhile loses its registration, too: the next run renews it.
    await Promise.all([storedPushToken.set(null), villageDevice.set(null)]);
    await leftToken.set(null);
  });
