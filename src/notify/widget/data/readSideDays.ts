import { readStreakSwitches } from '@/app/remote/streakSwitches';
import { type Days, NO_DAYS } from '@/streaks/days/bridges';
import { listStreakStarDays } from '@/streaks/days/streakStarDays';

/** The days without an entry that count for the streak all the same; none where it has no page. */
// TODO: the days of thanks notes, too.
export async function readSideDays(): Promise<Days> {
  const { page } = await readStreakSwitches();
  return page ? new Set(await listStreakStarDays()) : NO_DAYS;
}
