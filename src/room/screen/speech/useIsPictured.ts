import { useStore } from '@/app/runtime/useStore';
import { useIsClose } from '../care/useIsClose';
import { useRoomScreen } from '../RoomScreenContext';

/** Whether the room is being photographed; up close, the user may do so at any time. */
export function useIsPictured(): boolean {
  const { speech, care } = useRoomScreen();
  const isClose = useIsClose(care);
  return useStore(speech.pictures) > 0 || isClose;
}
