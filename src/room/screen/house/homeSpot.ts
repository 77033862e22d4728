import { catBoxIn } from '@/room/companion/catBox';
import type { RoomSpot } from '@/room/companion/roomSpot';
import { seenSpot } from '@/room/companion/seenSpot';
import { floorObstacles } from '@/room/furniture/floorObstacles';
import type { ResolvedPiece } from '@/room/model/resolveRoom';
import type { RoomMetrics } from '@/room/model/roomDesign';
import { ROOM_CHARACTER_FLOOR_Y } from '@/room/scene/measures';

/** Where the cat stands until it was put elsewhere. */
const HOME_SPOT: RoomSpot = { x: 0.5, y: ROOM_CHARACTER_FLOOR_Y };

/** Where the cat stands among the furniture, which must not hide it. */
export const spotAmong = (
  pieces: readonly ResolvedPiece[],
  room: RoomMetrics,
  stored: RoomSpot | null,
): RoomSpot => seenSpot(stored ?? HOME_SPOT, floorObstacles(pieces, room), catBoxIn(room));
