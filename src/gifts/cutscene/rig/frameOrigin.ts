'worklet';

import type { Point } from '@/data/items/types';
import { CUTSCENE_ART_SCALE } from '../plan/GiftCutscenePlan';

type Placed = { size: readonly [width: number, height: number]; ref: Point };

/** From a place to the corner of a pose there: all poses stand on the same pixel, mirrored ones too. */
function offsetOf({ size, ref }: Placed, anchor: Point, mirror: boolean): Point {
  const x = mirror ? size[0] - 1 - anchor.x : anchor.x;
  return { x: (ref.x - x) * CUTSCENE_ART_SCALE, y: (ref.y - anchor.y) * CUTSCENE_ART_SCALE };
}

/** A mirrored pose that stands in the same place begins so much farther to the right. */
export const mirrorShift = ({ size, ref }: Placed): number => (2 * ref.x + 1 - size[0]) * CUTSCENE_ART_SCALE;

export function frameOrigin(rig: Placed, anchor: Point, place: Point, mirror: boolean): Point {
  const offset = offsetOf(rig, anchor, mirror);
  return { x: place.x + offset.x, y: place.y + offset.y };
}

/** The place whose pose has its corner there. */
export function placeForOrigin(rig: Placed, anchor: Point, origin: Point, mirror: boolean): Point {
  const offset = offsetOf(rig, anchor, mirror);
  return { x: origin.x - offset.x, y: origin.y - offset.y };
}
