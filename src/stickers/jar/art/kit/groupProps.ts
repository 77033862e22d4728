import type { Matrix } from './matrix';

/** What moves a group of drawings. */
export type GroupPose = { matrix?: Matrix; opacity?: number };

export function groupProps(pose: GroupPose): object {
  'worklet';
  return pose;
}
