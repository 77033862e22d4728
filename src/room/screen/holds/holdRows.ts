import { useFirstRunInRoom } from '@/onboarding/home/useFirstRunInRoom';
import { useRoom } from '@/room/state/roomState';
import { useBoxPopUp, useVisitPopUp } from '@/village/home/villagePopUps';
import { useRoomScreen } from '../RoomScreenContext';
import type { HoldPhase, RoomPopUp } from './PopUp';
import { useFirePopUp, useSavePopUp } from './streakPopUps';

type HoldRow = {
  /** A native window needs a pause after another one has gone. */
  surface: 'native' | 'room';
  /** Says whether there is something to show, and draws it. */
  usePopUp: () => RoomPopUp;
};

const useTutorialPopUp = (): RoomPopUp => useRoomScreen().tutorial.popUp;

/** What comes after the first visit. */
function useFirstRunPopUp(): RoomPopUp {
  const { navigation, tutorial } = useRoomScreen();
  const isReady = useRoom((room) => room.isHydrated);
  return useFirstRunInRoom({
    navigation,
    isReady,
    isTouring: tutorial.step !== null,
    isTourDue: tutorial.isOn,
  });
}

/** All that the room shows by itself, first come first: one line each. */
export const HOLD_ROWS = {
  homeTutorial: { surface: 'room', usePopUp: useTutorialPopUp },
  firstRun: { surface: 'room', usePopUp: useFirstRunPopUp },
  streakIntro: { surface: 'native', usePopUp: useFirePopUp },
  streakSave: { surface: 'native', usePopUp: useSavePopUp },
  villageVisit: { surface: 'native', usePopUp: useVisitPopUp },
  villageGift: { surface: 'native', usePopUp: useBoxPopUp },
} as const satisfies Record<string, HoldRow>;

export type HoldId = keyof typeof HOLD_ROWS;
export type HoldPhases = Partial<Record<HoldId, HoldPhase>>;
