'worklet';

/** How much of the lost height is added to the width. */
const BULGE = 0.5;

/**
 * Returns a transform that squashes a layer. The point that is `pivot` below its center stays in place. `squash` is 1
 * at rest.
 */
export const squashTransform = (squash: number, pivot: number) => [
  { translateY: pivot },
  { scaleX: 1 + (1 - squash) * BULGE },
  { scaleY: squash },
  { translateY: -pivot },
];
