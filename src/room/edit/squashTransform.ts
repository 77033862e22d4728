'worklet';

/** How much of its lost height a squashed drawing gains in width. */
const BULGE = 0.5;

/** Squashes a layer about the point that lies `pivot` below its middle. At 1 the layer is at rest. */
export const squashTransform = (squash: number, pivot: number) => [
  { translateY: pivot },
  { scaleX: 1 + (1 - squash) * BULGE },
  { scaleY: squash },
  { translateY: -pivot },
];
