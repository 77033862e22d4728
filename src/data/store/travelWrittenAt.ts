import { storedNumber } from './storedValue';
import { StorageKeys } from './StorageKeys';

/** `name` is the record's among those that travel. */
const writtenAt = (name: string) => storedNumber(`${StorageKeys.SYNC_DEVICE_STATE_PREFIX}written:${name}`);

/** For a choice whose time counts: said when the user makes it. */
export async function noteTravelWritten(name: string, at = Date.now()): Promise<void> {
  await writtenAt(name).set(at);
}

export const travelWrittenAt = (name: string): Promise<number | null> => writtenAt(name).get();
