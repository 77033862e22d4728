'worklet';

export const BUBBLE_TAIL_SIZE = 10;
export const BUBBLE_RADIUS = 16;

/** How far the tail may slide from the bubble's middle. The drawing thread doesn't know what stands in a default. */
export const tailReach = (bubbleWidth: number, radius?: number, tailWidth?: number): number =>
  Math.max(bubbleWidth / 2 - (radius ?? BUBBLE_RADIUS) - (tailWidth ?? BUBBLE_TAIL_SIZE), 0);
