import { roomBandFlex, roomMetrics, type RoomBands } from '@/room/model/roomDesign';

export const POLAROID_PHOTO_SIDE = 298;
/** Height above the room that the picture shows, in design units. */
const ABOVE = 13;

type Screen = { width: number; height: number };

/** Where a picture of the whole screen lies in the square photo, which shows the room of it. */
export function polaroidCrop(
  { width, height }: Screen,
  side = POLAROID_PHOTO_SIDE,
  bands: RoomBands = roomBandFlex(width, height),
) {
  if (!(width > 0 && height > 0)) return { width: 0, height: 0, left: 0, top: 0 };
  const total = bands.sky + bands.room + bands.apron;
  const sky = (height * bands.sky) / total;
  const room = (height * bands.room) / total;
  const cut = Math.min(width, room + ABOVE * roomMetrics(width, room).scale);
  const [x, y] = [(width - cut) / 2, Math.max(0, sky + room - cut)];
  const scale = side / cut;
  return { width: width * scale, height: height * scale, left: -x * scale, top: -y * scale };
}
