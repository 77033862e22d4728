import type { RoofShape } from '@/room/catalogue/types';
import { roofLineOf, type RoomMetrics } from '@/room/model/roomDesign';
import { roofWalk } from '@/room/scene/roof/roofWalk';
import type { RoofPerch } from './releaseLanding';

/** Beside the ridge of a gable the slopes lie lower than the line on which a cat sits. */
const RIDGES: Partial<Record<RoofShape, { start: number; end: number }>> = {
  'heart-cottage': { start: 0.36, end: 0.64 },
  'fairy-lights-gable': { start: 0.36, end: 0.64 },
};

/** Where a cat may sit on a roof: so far from the ends that its paws have hold. */
export function roofPerch(shape: RoofShape, room: RoomMetrics, halfWidth: number): RoofPerch {
  const { start, end } = RIDGES[shape] ?? roofWalk(shape);
  const paws = Math.min(halfWidth / 2, (end - start) / 2);
  return { span: { min: start + paws, max: end - paws }, y: roofLineOf(room) };
}
