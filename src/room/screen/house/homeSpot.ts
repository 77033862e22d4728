import type { RoomSpot } from '@/room/companion/roomSpot';
import { ROOM_CHARACTER_FLOOR_Y } from '@/room/scene/measures';

/** Where the cat stands until it was put elsewhere. */
export const HOME_SPOT: RoomSpot = { x: 0.5, y: ROOM_CHARACTER_FLOOR_Y };
