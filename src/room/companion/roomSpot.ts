'worklet';
import type { NolloSpot } from '@/room/state/roomSettings';
import { roofLineOf, type RoomMetrics } from '@/room/model/roomDesign';

/** Where a cat stands: parts of the room's width and of the floor's depth, or a place on the roof. */
export type RoomSpot = NolloSpot;

/** Points of the room box, up from its lower left corner: where the feet are. */
export type RoomPoint = { x: number; y: number };

export const spotPoint = (spot: RoomSpot, room: RoomMetrics): RoomPoint => ({
  x: spot.x * room.width,
  y: spot.perch === 'roof' ? roofLineOf(room) : spot.y * room.floor,
});

export const isSameSpot = (one: RoomSpot, other: RoomSpot): boolean =>
  one.x === other.x && one.y === other.y && one.perch === other.perch;
