import type { Point } from '@/data/items/types';

let origin: Point | null = null;

/** The next new item was made here on the screen, and glides to its place. */
export function arrivesFrom(centre: Point) {
  origin = centre;
}

export const isArriving = (): boolean => origin !== null;

export function takeOrigin(): Point | null {
  const taken = origin;
  origin = null;
  return taken;
}
