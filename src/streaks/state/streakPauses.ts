import { readStreakSwitches } from '@/app/remote/streakSwitches';
import { canonicalJson } from '@/data/store/canonicalJson';
import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import { StorageKeys } from '@/data/store/StorageKeys';
import { shiftDay } from '@/app/runtime/days/shiftDay';
import { NO_PAUSES, normalizePauses, startPause, type Days, type StreakPause } from '@/streaks/days/bridges';

type Pauses = readonly StreakPause[];

/** The user's rests. A change rejects while the stored ones can't be read. */
export const streakPauses = createTravellingRecord<Pauses>({
  key: StorageKeys.STREAK_PAUSES,
  name: 'StreakPauseStore',
  empty: NO_PAUSES,
  sanitize: normalizePauses,
  isEmpty: (pauses) => pauses.length === 0,
  merge(local, incoming, { localAt, incomingAt }) {
    const isLocalNewer =
      localAt === incomingAt ? canonicalJson(local) > canonicalJson(incoming) : localAt > incomingAt;
    return isLocalNewer ? joinPauses(local, incoming) : joinPauses(incoming, local);
  },
});

export const pauseStreak = (days: Days, today: string): Promise<Pauses> =>
  streakPauses.update((pauses) => startPause(pauses, days, today));

/** The rest lasts until yesterday. One that has hardly begun leaves a day: other devices have to hear of its end. */
export const resumeStreak = (today: string): Promise<Pauses> =>
  streakPauses.update((pauses) =>
    pauses.map(({ start, end }) => ({ start, end: end ?? latest(start, shiftDay(today, -1)) })),
  );

const latest = (one: string, other: string) => (one > other ? one : other);

/** All rests of both. One that lasted in the older list stays ended if the newer one knows of its end. */
export function joinPauses(newer: Pauses, older: Pauses): Pauses {
  const hasEnded = (pause: StreakPause) =>
    pause.end === null &&
    newer.some(({ start, end }) => start > pause.start || (end !== null && end >= pause.start));
  return normalizePauses([...newer, ...older.filter((pause) => !hasEnded(pause))]);
}

export async function readStreakPausesForWidget(): Promise<Pauses> {
  const { page, popup } = await readStreakSwitches();
  return page && popup ? streakPauses.load() : NO_PAUSES;
}
