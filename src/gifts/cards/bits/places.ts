import type { GiftCell } from '@/gifts/catalogue/treasureCell';

type Corner = [x: number, y: number];

/** Where the corner of a drawing lies when its middle lies on a point. */
export const centredCorner = (
  { rect: [, , w, h] }: GiftCell,
  cx: number,
  cy: number,
  scale: number,
): Corner => [Math.round(cx - (w * scale) / 2), Math.round(cy - (h * scale) / 2)];

/** The same for one that stands on a line. */
export const standingCorner = (
  { rect: [, , w], anchor: [, feet] }: GiftCell,
  cx: number,
  feetY: number,
  scale: number,
): Corner => [Math.round(cx - (w * scale) / 2), Math.round(feetY - feet * scale)];

/** Keeps a mirrored drawing in the box of the other: its first column then lies at the right. */
export const spriteX = ({ rect: [, , w] }: GiftCell, x: number, scale: number, mirror: boolean): number =>
  mirror ? x + (w - 1) * scale : x;
