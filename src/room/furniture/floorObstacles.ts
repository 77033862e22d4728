import type { FloorObstacle } from '@/room/companion/wander/obstacles';
import { catBoxIn } from '@/room/companion/catBox';
import type { RoomSpot } from '@/room/companion/roomSpot';
import type { ResolvedPiece } from '@/room/model/resolveRoom';
import type { RoomMetrics } from '@/room/model/roomDesign';

/** How far back a piece reaches, in parts of its width. */
const DEPTH = 0.3;

/** A cat walks over rugs, and nothing on a wall or on a table stops it. */
const isInTheWay = ({ placement, item }: ResolvedPiece) => placement.kind === 'floor' && !item.flat;

/** How deep the pieces stand between which a cat is drawn. */
export const pieceDepths = (pieces: readonly ResolvedPiece[]): number[] =>
  pieces.filter(isInTheWay).flatMap(({ placement }) => (placement.kind === 'floor' ? [placement.y] : []));

export const floorObstacles = (pieces: readonly ResolvedPiece[], room: RoomMetrics): FloorObstacle[] =>
  pieces.filter(isInTheWay).map(({ box }) => ({
    left: box.left / room.width,
    right: (box.left + box.width) / room.width,
    y: box.bottom / room.floor,
    depth: (box.width * DEPTH) / room.floor,
    height: box.height / room.floor,
  }));

/** Another cat, as it stands in the way of the one that walks. */
export function catObstacle({ x, y }: RoomSpot, room: RoomMetrics): FloorObstacle {
  const { halfWidth, height } = catBoxIn(room);
  const depth = (2 * halfWidth * room.width * DEPTH) / room.floor;
  return { left: x - halfWidth, right: x + halfWidth, y, depth, height };
}
