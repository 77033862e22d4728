const RISE_DISTANCE = 70;

/**
 * Returns the style of the sticker on its way out of the box. `pop` is 0 in the box and 1 at the sticker's final
 * position. Above 1, the sticker is larger than its final size.
 */
export function surprisePop(pop: number) {
  'worklet';
  return {
    opacity: Math.min(1, 2 * pop),
    transform: [{ translateY: (1 - Math.min(pop, 1)) * RISE_DISTANCE }, { scale: 0.4 + 0.6 * pop }],
  };
}
