import { readStreakSwitches } from '@/app/remote/streakSwitches';
import { type Days, NO_DAYS } from '@/streaks/days/bridges';
import { listStreakStarDays } from '@/streaks/days/streakStarDays';
import { listThanksDays } from '@/thanks/store/thanksNotes';

/** The days without an entry that count for the streak all the same; none where it has no page. */
export async function readSideDays(): Promise<Days> {
  const { page } = await readStreakSwitches();
  if (!page) return NO_DAYS;
  return new Set([...(await listThanksDays()), ...(await listStreakStarDays())]);
}
