import { StreakIntroSheet } from '@/streaks/firewood/StreakIntroSheet';
import { useStreakIntro } from '@/streaks/firewood/useStreakIntro';
import { StreakSaveSheet } from '@/streaks/save/StreakSaveSheet';
import { useStreakSaveFlow } from '@/streaks/save/useStreakSaveFlow';
import { useRoomScreen } from '../RoomScreenContext';
import type { RoomPopUp } from './PopUp';

/** How the fire works. */
export function useFirePopUp(): RoomPopUp {
  const { popUp, sheet } = useStreakIntro();
  return { ...popUp, window: sheet && <StreakIntroSheet {...sheet} /> };
}

/** A day that can be saved. */
export function useSavePopUp(): RoomPopUp {
  const { popUp, sheet } = useStreakSaveFlow(useRoomScreen().navigation);
  return { ...popUp, window: sheet && <StreakSaveSheet {...sheet} /> };
}
