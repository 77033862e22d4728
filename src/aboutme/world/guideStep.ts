import type { AboutMeDevice } from '../record/aboutMeDevice';
import type { AboutMeWorld } from './buildWorld';

/** What a beginner is led to next. */
export type AboutMeGuideStep = 'intro' | 'firstStar' | 'goal';

/** Enough to know one's way around. */
const STARS_BEFORE_GOAL = 3;

export function guideStep(
  { record, topLevel }: AboutMeWorld,
  { goalAsked }: Pick<AboutMeDevice, 'goalAsked'>,
): AboutMeGuideStep | null {
  if (topLevel.length === 0) return record.intro === '' ? 'intro' : 'firstStar';
  const hasGoal = topLevel.some(({ kind }) => kind === 'goals');
  return topLevel.length >= STARS_BEFORE_GOAL && !hasGoal && !goalAsked ? 'goal' : null;
}
