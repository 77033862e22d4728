import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import type { DeviceStateRule } from '@/data/store/deviceStateRule';
import { getEarliestInstallTimeAsync } from '@/data/store/installTime';
import { isFiniteNumber } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';

/** Earliest start of an account that can be true. */
const ACCOUNT_START_FLOOR = Date.UTC(2015, 0, 1);

type Start = number | null;

const sanitizeAccountStart = (value: unknown): Start =>
  isFiniteNumber(value) && value >= ACCOUNT_START_FLOOR ? value : null;

export function earlierAccountStart(a: unknown, b: unknown): Start {
  const starts = [a, b].map(sanitizeAccountStart).filter((start) => start !== null);
  return starts.length > 0 ? Math.min(...starts) : null;
}

/** A start that another device knows, when this one came later. */
export function startKnownBeforeOwn(known: unknown, own: unknown): Start {
  const start = sanitizeAccountStart(known);
  return start !== null && start < (sanitizeAccountStart(own) ?? Infinity) ? start : null;
}

/** When the user began with Nollo, on whichever device that was. Whatever comes, it only moves back. */
export const accountStart = createTravellingRecord<Start>({
  key: StorageKeys.ACCOUNT_START,
  empty: null,
  sanitize: sanitizeAccountStart,
  isEmpty: (start) => start === null,
  merge: earlierAccountStart,
  settle: earlierAccountStart,
});

/** Null while neither the storage nor the device tells. */
export async function readAccountStart(): Promise<Start> {
  const own = await getEarliestInstallTimeAsync().catch(() => null);
  return accountStart
    .update((start) => earlierAccountStart(start, own))
    .catch(() => sanitizeAccountStart(own));
}

const { door, ...rule } = accountStart.travels;

/** Another device hears of this one's start, too. */
export const accountStartTravels: DeviceStateRule = {
  ...rule,
  door: {
    ...door,
    async read() {
      await readAccountStart();
      return accountStart.read();
    },
  },
};
