import type { GroupPose } from './groupProps';

/** Browsers know the matrix by another name. */
export function groupProps({ matrix, ...rest }: GroupPose): object {
  'worklet';
  return matrix ? { ...rest, transform: matrix } : rest;
}
