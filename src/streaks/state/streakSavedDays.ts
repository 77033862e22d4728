import { createStore } from '@/app/runtime/store';
import { createTurns } from '@/app/runtime/waiting/createTurns';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedJson } from '@/data/store/storedValue';
import { NO_DAYS, type Days } from '@/streaks/days/bridges';
import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { sanitizeStreakSavedDays, type StreakSavedDay } from './savedDayReceipts';

export type SavedDays = { loaded: boolean; receipts: readonly StreakSavedDay[]; days: Days };

export const streakSavedDays = createStore<SavedDays>({ loaded: false, receipts: [], days: NO_DAYS });

const stored = storedJson(StorageKeys.STREAK_SAVED_DAYS, sanitizeStreakSavedDays);
const inTurn = createTurns();
let reading: Promise<void> | undefined;

const show = (receipts: readonly StreakSavedDay[]) =>
  streakSavedDays.set({ loaded: true, receipts, days: new Set(receipts.map(({ day }) => day)) });

/** Rejects when they can't be read, and reads them again next time. */
export async function loadStreakSavedDays(): Promise<readonly StreakSavedDay[]> {
  if (!streakSavedDays.get().loaded) {
    reading ??= read().finally(() => (reading = undefined));
    await reading;
  }
  return streakSavedDays.get().receipts;
}

async function read() {
  const receipts = await stored.read();
  if (!streakSavedDays.get().loaded) show(receipts);
}

/** A day counts as saved only once it is stored; rejects when it isn't. */
export const replaceStreakSavedDaysForSync = (
  change: (receipts: readonly StreakSavedDay[]) => unknown,
): Promise<readonly StreakSavedDay[]> =>
  inTurn(async () => {
    const current = await loadStreakSavedDays();
    const next = sanitizeStreakSavedDays(change(current));
    if (JSON.stringify(next) === JSON.stringify(current)) return current;
    if (!(await stored.set(next))) throw new Error('The saved days of the streak are not stored');
    show(next);
    syncedWriteHappened();
    return next;
  });

export const recordStreakSavedDays = (receipts: readonly StreakSavedDay[]) =>
  replaceStreakSavedDaysForSync((current) => [...current, ...receipts]);

export const readStreakSavedDaysForWidget = async (): Promise<readonly StreakSavedDay[]> =>
  loadStreakSavedDays().catch(() => []);
