import { useStreakGrantLine } from '@/streaks/speech/useStreakGrantLine';
import { useStreakLogLine } from '@/streaks/speech/useStreakLogLine';
import type { NewsRoom } from './useNewsRoom';

/** What the cat has to tell of the streak, one thing after the other. */
export function useStreakNews(room: NewsRoom) {
  const grant = useStreakGrantLine(room);
  const log = useStreakLogLine({ ...room, canSpeak: room.canSpeak && grant.line === null });
  return { grant, log };
}
