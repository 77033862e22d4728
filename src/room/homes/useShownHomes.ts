import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { ROOM_STARTERS } from '@/room/catalogue/furniture';
import { liveRooms, newRoomAction, roomLookVersion } from '@/room/model/homes';
import type { RoomHome, RoomHomes, RoomLook } from '@/room/model/roomHomes';
import { useRoom } from '@/room/state/roomState';

/** All homes as they look now: of the one that is lived in, the record knows only how it was when it was last left. */
export const shownHomes = (homes: RoomHomes | null, look: RoomLook): RoomHome[] | null =>
  homes && liveRooms(homes).map((home) => (home.id === homes.activeId ? { ...home, ...look } : home));

export function useShownHomes() {
  const homes = useRoom((room) => room.homes);
  const look = useRoom((room) => room.look);
  return { homes: shownHomes(homes, look), activeId: homes?.activeId ?? null };
}

export const lookVersion = (home: RoomLook): number => roomLookVersion(home, ROOM_STARTERS);

export function useRoomHomesEnabled(): boolean {
  const { getRoomDecorationEnabled, getRoomHomesEnabled } = useRemoteConfig();
  return getRoomDecorationEnabled() && getRoomHomesEnabled();
}

/** Whether another room can be founded; null before the rooms are here. */
export function useNewRoomAction(): 'create' | 'full' | null {
  const slots = useRemoteConfig().getRoomHomesSlots();
  const homes = useRoom((room) => room.homes);
  return homes && newRoomAction({ count: liveRooms(homes).length, slots });
}
