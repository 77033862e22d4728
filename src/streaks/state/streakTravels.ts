import { canonicalJson } from '@/data/store/canonicalJson';
import { StorageKeys } from '@/data/store/StorageKeys';
import { heldDoor } from '@/sync/devicestate/doors';
import { travellingRecord } from '@/sync/devicestate/travellingRecord';
import { mergeStreakSavedDays, sanitizeStreakSavedDays } from './savedDayReceipts';
import { joinPauses, sanitizeStreakPauses, streakPauses } from './streakPauses';
import { loadStreakSavedDays, replaceStreakSavedDaysForSync } from './streakSavedDays';

export const STREAK_TRAVELS = {
  streakPauses: travellingRecord({
    storedUnder: StorageKeys.STREAK_PAUSES,
    clean: sanitizeStreakPauses,
    isEmpty: (pauses) => pauses.length === 0,
    merge(local, incoming, { localAt, incomingAt }) {
      const isLocalNewer =
        localAt === incomingAt ? canonicalJson(local) > canonicalJson(incoming) : localAt > incomingAt;
      return isLocalNewer ? joinPauses(local, incoming) : joinPauses(incoming, local);
    },
    door: heldDoor(streakPauses, sanitizeStreakPauses),
  }),
  streakSavedDays: travellingRecord({
    storedUnder: StorageKeys.STREAK_SAVED_DAYS,
    clean: sanitizeStreakSavedDays,
    isEmpty: (receipts) => receipts.length === 0,
    merge: mergeStreakSavedDays,
    door: {
      read: loadStreakSavedDays,
      write: (update) =>
        replaceStreakSavedDaysForSync((current) => mergeStreakSavedDays(current, update(current))),
    },
  }),
};
