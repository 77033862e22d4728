import type { FloorObstacle } from '@/room/companion/wander/obstacles';
import type { ResolvedPiece } from '@/room/model/resolveRoom';
import type { RoomMetrics } from '@/room/model/roomDesign';

/** How far back a piece reaches, in parts of its width. */
const DEPTH = 0.3;

/** What stands in a cat's way. It walks over rugs, and nothing on a wall or on a table stops it. */
export const floorObstacles = (pieces: readonly ResolvedPiece[], room: RoomMetrics): FloorObstacle[] =>
  pieces
    .filter(({ placement, item }) => placement.kind === 'floor' && !item.flat)
    .map(({ box }) => ({
      left: box.left / room.width,
      right: (box.left + box.width) / room.width,
      y: box.bottom / room.floor,
      depth: (box.width * DEPTH) / room.floor,
      height: box.height / room.floor,
    }));
