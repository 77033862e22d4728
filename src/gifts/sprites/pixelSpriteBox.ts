import type { GiftCell } from '@/gifts/catalogue/treasureCell';

type Placement = {
  /** Where the anchor pixel of the cell lies, in points. */
  x: number;
  y: number;
  /** Points for one pixel of the drawing. */
  scale: number;
  mirror?: boolean;
  /** Pixels of the device for one point. */
  pixelRatio: number;
};

/** Where a drawing lies: whole pixels of the device, and whole points for each of its own. */
export function pixelSpriteBox(
  { rect, anchor }: GiftCell,
  { x, y, mirror, pixelRatio, ...wanted }: Placement,
) {
  const [, , width, height] = rect;
  const scale = Math.max(1, Math.round(wanted.scale));
  const snap = (value: number) => Math.round(value * pixelRatio) / pixelRatio;
  const [fromLeft, fromTop] = anchor;
  return {
    x: snap(x - (mirror ? width - 1 - fromLeft : fromLeft) * scale),
    y: snap(y - fromTop * scale),
    width: width * scale,
    height: height * scale,
    scale,
  };
}
