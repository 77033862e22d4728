/** A plump blade as the points of its curves, upright on (0, 0). */
const BLADE = [
  [-2.1, 0], [-3.8, -5], [-3, -12], [0, -13], [3, -12], [3.8, -5], [2.1, 0], [1, 1.2], [-1, 1.2], [-2.1, 0],
] as const; // prettier-ignore

/** Two lean outwards; the middle one stands before them. */
export function bladePaths(reach: number): { back: string; front: string } {
  return { back: blade(-46, 0.82, reach) + blade(44, 0.86, reach), front: blade(-4, 1.08, reach) };
}

function blade(lean: number, size: number, reach: number): string {
  const turn = (lean * Math.PI) / 180;
  const high = size * (0.4 + 0.6 * reach);
  const [start, ...curves] = BLADE.map(([x, y]) => {
    const across = (x * Math.cos(turn) - y * Math.sin(turn)) * high;
    const down = (x * Math.sin(turn) + y * Math.cos(turn)) * high;
    return `${across.toFixed(2)} ${down.toFixed(2)}`;
  });
  return `M${start}C${curves.join(' ')}Z`;
}
