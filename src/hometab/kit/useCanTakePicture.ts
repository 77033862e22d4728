import { useStore } from '@/base/runtime/useStore';
import { hasCatNews } from './catNews';
import { useRoomScreen } from './RoomScreenContext';
import { useIsInCareMode } from './useIsInCareMode';

/**
 * Whether the app can take a picture of the room: nothing covers the room, and the cat has no news, which the picture
 * would hide for a moment.
 */
export function useCanTakePicture(): boolean {
  const { quiet, mode, care, homes } = useRoomScreen();
  const isQuiet = useStore(quiet);
  const hasNews = useStore(hasCatNews);
  const isInCareMode = useIsInCareMode(care);
  return isQuiet && !hasNews && mode === 'home' && !isInCareMode && !homes.isCovering;
}
