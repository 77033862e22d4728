import type { NolloSpot } from '../record/aboutMeDevice';
import type { Point } from '../sky/layout/boxes';

/** Where the cat's upper left corner may be. */
export type CatRegion = {
  readonly minX: number;
  readonly maxX: number;
  readonly minY: number;
  readonly maxY: number;
};

const EDGE = 6;
const BUBBLE_GAP = 5;
const BUBBLE_SIDE = 12;

type Sky = { width: number; height: number; top: number; bottom: number };

export function catRegion({ width, height, top, bottom }: Sky, size: number): CatRegion {
  const minY = top + EDGE;
  return {
    minX: EDGE,
    maxX: Math.max(EDGE, width - EDGE - size),
    minY,
    maxY: Math.max(minY, height - bottom - EDGE - size),
  };
}

export const catPointOf = ({ x, y }: NolloSpot, { minX, maxX, minY, maxY }: CatRegion): Point => ({
  x: minX + (maxX - minX) * x,
  y: minY + (maxY - minY) * y,
});

/** Shares of the region: the cat sits in the same place on a screen of another size. */
export function catSpotOf({ x, y }: Point, { minX, maxX, minY, maxY }: CatRegion): NolloSpot {
  const share = (value: number, least: number, most: number) =>
    most > least ? Math.max(0, Math.min(1, (value - least) / (most - least))) : 0;
  return { x: share(x, minX, maxX), y: share(y, minY, maxY) };
}

/** Above the cat where there is room, and always inside the screen. `tail` is how far the cat is from its middle. */
export function bubblePlace(
  cat: Point,
  size: number,
  bubble: { width: number; height: number },
  { width, top }: Pick<Sky, 'width' | 'top'>,
) {
  const middle = cat.x + size / 2;
  const farthest = Math.max(BUBBLE_SIDE, width - BUBBLE_SIDE - bubble.width);
  const x = Math.max(BUBBLE_SIDE, Math.min(farthest, middle - bubble.width / 2));
  const above = cat.y - BUBBLE_GAP - bubble.height;
  const isAbove = above >= top;
  return { x, y: isAbove ? above : cat.y + size + BUBBLE_GAP, isAbove, tail: middle - x - bubble.width / 2 };
}
