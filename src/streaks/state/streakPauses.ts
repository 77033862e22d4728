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
  merge(local, incoming, { localAt, incomingAt, before }) {
    const isLocalNewer =
      localAt === incomingAt ? canonicalJson(local) > canonicalJson(incoming) : localAt > incomingAt;
    const known = normalizePauses(before);
    return isLocalNewer ? joinPauses(local, incoming, known) : joinPauses(incoming, local, known);
  },
});

export const pauseStreak = (days: Days, today: string): Promise<Pauses> =>
  streakPauses.update((pauses) => startPause(pauses, days, today));

/** The rest lasts until yesterday; one that began today leaves this day, and one that hasn't begun leaves nothing. */
export const resumeStreak = (today: string): Promise<Pauses> =>
  streakPauses.update((pauses) =>
    pauses
      .filter(({ start, end }) => end !== null || start <= today)
      .map(({ start, end }) => ({ start, end: end ?? latest(start, shiftDay(today, -1)) })),
  );

const latest = (one: string, other: string) => (one > other ? one : other);

/**
 * All rests of both. One that still lasts in the older list has ended when the newer one tells its end, or had it
 * `before` and has it no longer.
 */
export function joinPauses(newer: Pauses, older: Pauses, before: Pauses): Pauses {
  const hasEnded = (pause: StreakPause) =>
    pause.end === null &&
    (newer.some(({ start, end }) => start <= pause.start && end !== null && end >= pause.start) ||
      before.some(({ start, end }) => start === pause.start && end === null));
  return normalizePauses([...newer, ...older.filter((pause) => !hasEnded(pause))]);
}

export async function readStreakPausesForWidget(): Promise<Pauses> {
  const { page, popup } = await readStreakSwitches();
  return page && popup ? streakPauses.load() : NO_PAUSES;
}
