import { useState, useSyncExternalStore } from 'react';
import { type RoomState, roomState } from '@/room/state/roomState';
import { useInHiddenScope } from '@/ui/motion/visible/HiddenScope';

/** The user's room, as it was when the village was last in front: nobody sees what changes behind. */
export function useRoomInFront(): RoomState {
  const isBehind = useInHiddenScope();
  const [held, setHeld] = useState(roomState.get);
  const room = useSyncExternalStore(roomState.subscribe, () => (isBehind ? held : roomState.get()));
  if (room !== held) setHeld(room);
  return room;
}
