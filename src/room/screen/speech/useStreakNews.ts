import { useStore } from '@/app/runtime/useStore';
import { useMilestoneMomentsHeld } from '@/app/screen/moments/momentHolds';
import { useStreakGrantLine } from '@/streaks/speech/useStreakGrantLine';
import { useStreakLogLine } from '@/streaks/speech/useStreakLogLine';
import { useAppActive } from '@/ui/motion/visible/useAppActive';
import { useRoomScreen } from '../RoomScreenContext';

const LIFETIME_MS = 8000;

/** What the cat has to tell of the streak, one thing after the other. */
export function useStreakNews() {
  const { navigation, quiet } = useRoomScreen();
  const isQuiet = useStore(quiet);
  const isHeld = useMilestoneMomentsHeld();
  const isActive = useAppActive();
  // What nobody hears would count as told.
  const canSpeak = isQuiet && isActive && !isHeld;
  const room = { navigation, lifetimeMs: LIFETIME_MS };
  const grant = useStreakGrantLine({ ...room, canSpeak });
  const log = useStreakLogLine({ ...room, canSpeak: canSpeak && grant.line === null });
  return { grant, log };
}
