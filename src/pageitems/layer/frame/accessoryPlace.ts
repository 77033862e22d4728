'worklet';

const SIDE_MARGIN = 8;
const GAP = 16;

/** How far an accessory moves aside, from below its item's centre, to stay on the page. */
export function accessoryShift(width: number, itemCentre: number, contentWidth: number): number {
  if (width <= 0) return 0;
  const reach = width / 2 + SIDE_MARGIN;
  return Math.max(reach, Math.min(itemCentre, contentWidth - reach)) - itemCentre;
}

/** Below the scaled item, from the top of its unscaled box. */
export function accessoryTop(boxHeight: number, scale: number): number {
  return (boxHeight + boxHeight * scale) / 2 + GAP;
}
