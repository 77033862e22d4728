import { mapWithConcurrency } from '../runtime/waiting/mapWithConcurrency';
import { mediaStorage } from './mediaStorage';

const CHECKS_AT_ONCE = 8;

/** Returns which of an entry's files are on this device. */
export async function filesOnDevice(names: readonly string[]): Promise<Set<string>> {
  const areOnDevice = await mapWithConcurrency(names, CHECKS_AT_ONCE, isOnDevice);
  return new Set(names.filter((_, at) => areOnDevice[at]));
}

export const isOnDevice = async (name: string): Promise<boolean> =>
  (await mediaStorage.status({ area: 'entry', name }).catch(() => 'missing')) === 'local';
