import type { Matrix } from './matrix';

/** What moves a group of drawings. */
export type GroupPose = { matrix?: Matrix; opacity?: number };

export function nameGroupProps(_props: Record<string, unknown>): void {
  'worklet';
}
