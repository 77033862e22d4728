import { install } from '@/platform/install';
import { isFiniteNumber } from './json';
import { installSettings } from '@/data/store/installSettings';

/** In milliseconds; null when neither the device nor the app knows. */
export const getInstallTimeAsync = async (): Promise<number | null> =>
  (await deviceInstallTime()) ?? installSettings.getInstallDateAsync();

/** The install date is stored at the first start, and a restore may bring an older one. */
export async function getEarliestInstallTimeAsync(): Promise<number | null> {
  const times = [await deviceInstallTime(), positive(await installSettings.getInstallDateAsync())];
  const known = times.filter((time) => time !== null);
  return known.length > 0 ? Math.min(...known) : null;
}

const positive = (time: unknown): number | null => (isFiniteNumber(time) && time > 0 ? time : null);

const deviceInstallTime = async (): Promise<number | null> =>
  positive(await install.time().catch(() => null));
