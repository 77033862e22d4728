import type { ImageStep } from '@/platform/images';

/** Returns the steps that make a picture smaller if its longer side has more than `limit` pixels. */
export function limitLongEdge(
  { width, height }: { width: number; height: number },
  limit: number,
): ImageStep[] {
  if (Math.max(width, height) <= limit) return [];
  return [{ resize: width >= height ? { width: limit } : { height: limit } }];
}
