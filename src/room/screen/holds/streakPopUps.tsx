import { StreakIntroSheet } from '@/streaks/firewood/StreakIntroSheet';
import { useStreakIntro } from '@/streaks/firewood/useStreakIntro';
import { StreakSaveSheet } from '@/streaks/save/StreakSaveSheet';
import { useStreakSaveFlow } from '@/streaks/save/useStreakSaveFlow';
import { useStreak } from '@/streaks/state/useStreak';
import { useRoomScreen } from '../RoomScreenContext';
import type { RoomPopUp } from './PopUp';

/** How the fire works: told once it burns since an earlier day, never on the first one or beside the loss of a streak. */
export function useFirePopUp(): RoomPopUp {
  const { popUp, sheet } = useStreakIntro();
  const { current, days, today } = useStreak();
  const burnsSinceEarlier = current > (days.has(today) ? 1 : 0);
  const phase = popUp.phase === 'waiting' && !burnsSinceEarlier ? null : popUp.phase;
  return { ...popUp, phase, window: sheet && <StreakIntroSheet {...sheet} /> };
}

/** A day that can be saved. */
export function useSavePopUp(): RoomPopUp {
  const { popUp, sheet } = useStreakSaveFlow(useRoomScreen().navigation);
  return { ...popUp, window: sheet && <StreakSaveSheet {...sheet} /> };
}
