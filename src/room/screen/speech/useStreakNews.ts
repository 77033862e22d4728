import { useMilestoneMomentsHeld } from '@/room/moments/momentHolds';
import { useStreakGrantLine } from '@/streaks/speech/useStreakGrantLine';
import { useStreakLogLine } from '@/streaks/speech/useStreakLogLine';
import { useRoomScreen } from '../RoomScreenContext';

const LIFETIME_MS = 8000;

/** What the cat has to tell of the streak, one thing after the other. */
export function useStreakNews() {
  const { navigation, mode, tutorial, care } = useRoomScreen();
  const isHeld = useMilestoneMomentsHeld();
  const canSpeak = mode === 'home' && tutorial.step === null && !care.shown && !isHeld;
  const room = { navigation, lifetimeMs: LIFETIME_MS };
  const grant = useStreakGrantLine({ ...room, canSpeak });
  const log = useStreakLogLine({ ...room, canSpeak: canSpeak && grant.line === null });
  return { grant, log };
}
