import { createTurns } from '@/app/runtime/createTurns';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import { crash } from '@/platform/crash';
import { randomUUID } from '@/platform/random';

const stored = storedText(StorageKeys.INSTALLATION_ID);
const inTurn = createTurns();

/** Names this installation to the support, and in crash reports. Null while nothing can be stored. */
export const getInstallationId = (): Promise<string | null> =>
  inTurn(async () => {
    const known = await stored.read();
    if (known) return known;
    const id = randomUUID();
    return (await stored.set(id)) ? id : null;
  }).catch(() => null);

export async function tagCrashReportsWithInstallationId(): Promise<void> {
  const id = await getInstallationId();
  if (id) crash.nameInstallation(id);
}
