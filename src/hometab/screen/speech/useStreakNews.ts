import { useStreakGrantLine } from '@/streaks/speech/useStreakGrantLine';
import { useStreakLogLine } from '@/streaks/speech/useStreakLogLine';
import type { NewsTiming } from './useNewsTiming';

/** Returns the cat's news about the streak, one at a time. */
export function useStreakNews(timing: NewsTiming) {
  const grant = useStreakGrantLine(timing);
  const log = useStreakLogLine({ ...timing, canSpeak: timing.canSpeak && grant.line === null });
  return { grant, log };
}
