import { celebrationShown, useMayCelebrate } from '@/app/screen/moments/celebrations';
import { LOG_EVERY_WRITTEN_DAYS } from '@/streaks/days/firewood';
import { StreakIntroSheet } from '@/streaks/firewood/StreakIntroSheet';
import { useStreakIntro } from '@/streaks/firewood/useStreakIntro';
import { StreakSaveSheet } from '@/streaks/save/StreakSaveSheet';
import { useStreakSaveFlow } from '@/streaks/save/useStreakSaveFlow';
import { useStreak } from '@/streaks/state/useStreak';
import { useRoomScreen } from '../RoomScreenContext';
import type { RoomPopUp } from './PopUp';

/**
 * How the fire works. Told before the day's page, since that has a window of its own, and only while there is a streak;
 * at the latest with the first new log.
 */
export function useFirePopUp(): RoomPopUp {
  const { popUp, sheet } = useStreakIntro();
  const { current, days, today } = useStreak();
  const isTime = current >= (days.has(today) ? LOG_EVERY_WRITTEN_DAYS : 1);
  const mayStart = useMayCelebrate() && isTime;
  const phase = popUp.phase === 'waiting' && !mayStart ? null : popUp.phase;
  const start = () => {
    popUp.start();
    celebrationShown();
  };
  return { phase, start, window: sheet && <StreakIntroSheet {...sheet} /> };
}

/** A day that can be saved. */
export function useSavePopUp(): RoomPopUp {
  const { popUp, sheet } = useStreakSaveFlow(useRoomScreen().navigation);
  return { ...popUp, window: sheet && <StreakSaveSheet {...sheet} /> };
}
