import { getRoomItem, roomItemZone } from '@/room/catalogue/furniture';
import type { RoomPlacement } from '@/room/model/placements';
import { ROOM_DESIGN } from '@/room/model/roomDesign';

type Spot = { x: number; y: number };

/** Where a new piece may stand; the first ones are liked best. On the wall they keep clear of the windows. */
const SPOTS: Record<'floor' | 'wall', readonly Spot[]> = {
  floor: [0.45, 0.2, 0.75, 0].flatMap((y) => [0.5, 0.25, 0.75, 0.1, 0.9].map((x) => ({ x, y }))),
  wall: [0.45, 0.1].flatMap((y) => [0.5, 0.1, 0.9].map((x) => ({ x, y }))),
};

/** Where a piece from the storage stands best: as far from the cat and the other pieces as it can. */
export function freeSpot(placements: readonly RoomPlacement[], itemId: string, cat: Spot): Spot {
  const zone = roomItemZone(itemId);
  const height = zone === 'floor' ? ROOM_DESIGN.floor : ROOM_DESIGN.height - ROOM_DESIGN.floor;
  const pieces = placements.flatMap((placement): Spot[] =>
    placement.kind === zone && !getRoomItem(placement.itemId)?.flat ? [placement] : [],
  );
  const standing = zone === 'floor' ? [cat, ...pieces] : pieces;
  const roomAround = ({ x, y }: Spot) =>
    Math.min(
      ...standing.map((one) => Math.hypot((one.x - x) * ROOM_DESIGN.width, (one.y - y) * height)),
      110,
    );
  const [first = { x: 0.5, y: 0.5 }, ...others] = SPOTS[zone];
  return others.reduce((best, spot) => (roomAround(spot) > roomAround(best) ? spot : best), first);
}
