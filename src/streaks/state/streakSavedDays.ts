import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import { StorageKeys } from '@/data/store/StorageKeys';
import type { Days } from '@/streaks/days/bridges';
import { rememberLast } from '@/streaks/days/rememberLast';
import { mergeStreakSavedDays, sanitizeStreakSavedDays, type StreakSavedDay } from './savedDayReceipts';

type Receipts = readonly StreakSavedDay[];

/** How each missed day came back into the streak. */
export const streakSavedDays = createTravellingRecord<Receipts>({
  key: StorageKeys.STREAK_SAVED_DAYS,
  empty: [],
  sanitize: sanitizeStreakSavedDays,
  isEmpty: (receipts) => receipts.length === 0,
  merge: mergeStreakSavedDays,
  settle: mergeStreakSavedDays,
});

/** A day counts as saved only once it is stored; rejects when it isn't. */
export const recordStreakSavedDays = (receipts: Receipts): Promise<Receipts> =>
  streakSavedDays.keep((current) => [...current, ...receipts]);

export const savedDaysOf = rememberLast(
  ([receipts]: [Receipts]): Days => new Set(receipts.map(({ day }) => day)),
);
