'worklet';
import type { RoomPoint } from '../roomSpot';

/** What a drag tells of the finger, on the screen. */
export type DragEvent = { absoluteX: number; absoluteY: number; translationX: number; translationY: number };

/** How far a finger has come, in points of the room at its present zoom. Down is positive. */
export function dragTravel(
  event: DragEvent,
  press: RoomPoint,
  { fromPress, scale }: { fromPress: boolean; scale: number },
): RoomPoint {
  const x = fromPress ? event.absoluteX - press.x : event.translationX;
  const y = fromPress ? event.absoluteY - press.y : event.translationY;
  return scale === 1 ? { x, y } : { x: x / scale, y: y / scale };
}
