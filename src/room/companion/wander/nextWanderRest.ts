const FIRST_REST = { min: 3200, max: 6000 };
const REST = { min: 6500, max: 15_000 };

/** How long the cat stays where it is before it gets up again. */
export function nextWanderRest(random: number, first: boolean): number {
  const { min, max } = first ? FIRST_REST : REST;
  return min + random * (max - min);
}
