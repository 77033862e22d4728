import { createStore } from '@/app/runtime/store';
import { getEarliestInstallTimeAsync } from '@/data/store/installTime';
import { isFiniteNumber } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedJson } from '@/data/store/storedValue';
import { type DeviceStateDoor, travellingRecord } from '@/sync/devicestate/travellingRecord';

/** Nobody can have begun before. */
const ACCOUNT_START_FLOOR = Date.UTC(2015, 0, 1);

type Start = number | null;

const sanitizeAccountStart = (value: unknown): Start =>
  isFiniteNumber(value) && value >= ACCOUNT_START_FLOOR ? value : null;

function earlierAccountStart(a: unknown, b: unknown): Start {
  const starts = [a, b].map(sanitizeAccountStart).filter((start) => start !== null);
  return starts.length > 0 ? Math.min(...starts) : null;
}

/** A start that another device knows, when this one came later. */
export function startKnownBeforeOwn(known: unknown, own: unknown): Start {
  const start = sanitizeAccountStart(known);
  return start !== null && start < (sanitizeAccountStart(own) ?? Infinity) ? start : null;
}

const stored = storedJson(StorageKeys.ACCOUNT_START, sanitizeAccountStart, { synced: true });

/** When the user began with Nollo, on whichever device that was; null until it has been read. */
export const accountStart = createStore<Start>(null);

export async function readAccountStart(): Promise<Start> {
  accountStart.set(earlierAccountStart(await stored.get(), await ownStart()));
  return accountStart.get();
}

const ownStart = (): Promise<Start> => getEarliestInstallTimeAsync().catch(() => null);

/** Whatever comes, the start only moves back. */
const door: DeviceStateDoor = {
  read: readAccountStart,
  async write(update) {
    const before = await stored.read();
    const next = earlierAccountStart(before, update(earlierAccountStart(before, await ownStart())));
    if (next === null || next === before) return;
    if (!(await stored.set(next))) throw new Error('The start of the account is not stored');
    accountStart.set(next);
  },
};

export const accountStartTravels = travellingRecord({
  clean: sanitizeAccountStart,
  isEmpty: (start) => start === null,
  merge: earlierAccountStart,
  door,
});
