'worklet';

export const BUBBLE_TAIL_SIZE = 10;
export const BUBBLE_RADIUS = 16;

/** How far the tail may slide from the bubble's middle. */
export const tailReach = (
  bubbleWidth: number,
  radius: number = BUBBLE_RADIUS,
  tailWidth: number = BUBBLE_TAIL_SIZE,
): number => Math.max(bubbleWidth / 2 - radius - tailWidth, 0);
