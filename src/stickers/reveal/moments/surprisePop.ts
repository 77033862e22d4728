const RISE = 70;

/** From the box into its place. Past 1 the sticker is larger than it will be. */
export function surprisePop(pop: number) {
  'worklet';
  return {
    opacity: Math.min(1, 2 * pop),
    transform: [{ translateY: (1 - Math.min(pop, 1)) * RISE }, { scale: 0.4 + 0.6 * pop }],
  };
}
