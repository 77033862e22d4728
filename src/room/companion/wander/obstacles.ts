'worklet';
import type { RoomPoint } from '../roomSpot';

/** A piece on the floor, in parts of the room's width and of the floor's depth. */
export type FloorObstacle = {
  left: number;
  right: number;
  /** Its front edge. */
  y: number;
  /** How far it reaches back. */
  depth: number;
  /** How much it hides above its front edge. */
  height: number;
};

/** Half the width of a cat, and how high it stands, in the same parts. */
export type CatBox = { halfWidth: number; height: number };

export const standsOn = ({ x, y }: RoomPoint, piece: FloorObstacle): boolean =>
  x > piece.left && x < piece.right && y >= piece.y && y <= piece.y + piece.depth;

/** The part of a way, from 0 to 1, that lies between two bounds. */
function stretchInside(from: number, to: number, low: number, high: number) {
  const change = to - from;
  if (change === 0) return from < low || from > high ? { enter: 1, leave: 0 } : { enter: 0, leave: 1 };
  const one = (low - from) / change;
  const other = (high - from) / change;
  return { enter: Math.min(one, other), leave: Math.max(one, other) };
}

/** Whether the straight way leads through a piece. To brush its edge counts too. */
export function crosses(from: RoomPoint, to: RoomPoint, piece: FloorObstacle): boolean {
  const across = stretchInside(from.x, to.x, piece.left, piece.right);
  const along = stretchInside(from.y, to.y, piece.y, piece.y + piece.depth);
  return Math.max(across.enter, along.enter, 0) <= Math.min(across.leave, along.leave, 1);
}

/** How much of a cat is hidden behind pieces that stand before it. */
export function hiddenShare(at: RoomPoint, pieces: readonly FloorObstacle[], cat: CatBox): number {
  if (cat.halfWidth <= 0 || cat.height <= 0) return 0;
  let hidden = 0;
  for (const piece of pieces) {
    if (piece.y >= at.y) continue;
    const width = Math.min(at.x + cat.halfWidth, piece.right) - Math.max(at.x - cat.halfWidth, piece.left);
    const height = Math.min(at.y + cat.height, piece.y + piece.height) - Math.max(at.y, piece.y);
    if (width > 0 && height > 0) hidden += (width / (2 * cat.halfWidth)) * (height / cat.height);
  }
  return Math.min(hidden, 1);
}
