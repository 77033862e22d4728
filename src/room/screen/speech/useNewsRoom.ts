import { useStore } from '@/app/runtime/useStore';
import { useMilestoneMomentsHeld } from '@/app/screen/moments/momentHolds';
import { useAppActive } from '@/ui/motion/visible/useAppActive';
import { useRoomScreen } from '../RoomScreenContext';

const LIFETIME_MS = 8000;

export type NewsRoom = ReturnType<typeof useNewsRoom>;

/** Where and when the cat can tell news. What nobody hears would count as told. */
export function useNewsRoom() {
  const { navigation, quiet } = useRoomScreen();
  const isQuiet = useStore(quiet);
  const isHeld = useMilestoneMomentsHeld();
  const isActive = useAppActive();
  return { navigation, canSpeak: isQuiet && isActive && !isHeld, lifetimeMs: LIFETIME_MS };
}
