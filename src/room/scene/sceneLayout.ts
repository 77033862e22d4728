import { roomBandFlex, roomMetrics, type RoomMetrics } from '@/room/model/roomDesign';

/** The strips of the whole scene, in points: the sky, the room, and the yard before it. */
export type SceneLayout = {
  width: number;
  height: number;
  sky: number;
  apron: number;
  room: RoomMetrics;
};

/** Strips end between whole points, so that no seam shows between them. */
export function sceneLayout(width: number, height: number, apronFloor = 0): SceneLayout {
  const bands = roomBandFlex(width, height, apronFloor);
  const unit = height / (bands.sky + bands.room + bands.apron);
  const sky = Math.round(bands.sky * unit);
  const roomHeight = Math.round(bands.room * unit);
  return { width, height, sky, apron: height - sky - roomHeight, room: roomMetrics(width, roomHeight) };
}
