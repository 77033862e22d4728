import { useEffect, useEffectEvent, useRef } from 'react';
import { scheduleOnUI } from 'react-native-worklets';
import { roofLineOf, type RoomMetrics } from '@/room/model/roomDesign';
import { standAt, type CatBody } from '../body';
import { isSameSpot, spotPoint, type RoomPoint, type RoomSpot } from '../roomSpot';

/** Puts the cat where somebody else has put its spot, and keeps its place in a room of another size. */
export function useStoredSpot(body: CatBody, spot: RoomSpot, room: RoomMetrics, isCarried: boolean) {
  /** Where the cat has just landed: that spot comes back while it still falls. */
  const landed = useRef<RoomSpot>(undefined);
  const before = useRef({ spot, room });

  const placeAt = useEffectEvent((at: RoomPoint) => {
    if (isCarried) body.rest.set(at);
    else scheduleOnUI(standAt, body, at);
  });

  const { width, height, floor } = room;
  const { x, y, perch } = spot;
  useEffect(() => {
    const now = { spot: { x, y, perch }, room: { width, height, floor, scale: room.scale } };
    const old = before.current;
    before.current = now;
    const isNewSpot = !isSameSpot(now.spot, old.spot);
    const isNewRoom = width !== old.room.width || height !== old.room.height || floor !== old.room.floor;
    const isOwnSpot = isNewSpot && landed.current !== undefined && isSameSpot(now.spot, landed.current);
    if (isNewSpot) landed.current = undefined;
    if (isNewRoom) placeAt(inOtherRoom(body.rest.get(), now.spot, old.room, now.room));
    else if (isNewSpot && !isOwnSpot) placeAt(spotPoint(now.spot, now.room));
  }, [x, y, perch, width, height, floor, room.scale, body]);

  return (own: RoomSpot) => {
    landed.current = own;
  };
}

/** A cat that has wandered off stays where it is between the furniture. */
function inOtherRoom(at: RoomPoint, spot: RoomSpot, from: RoomMetrics, to: RoomMetrics): RoomPoint {
  if (!(from.width > 0) || !(from.floor > 0)) return spotPoint(spot, to);
  const x = (at.x / from.width) * to.width;
  return { x, y: spot.perch === 'roof' ? roofLineOf(to) : (at.y / from.floor) * to.floor };
}
