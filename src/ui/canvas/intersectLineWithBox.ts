type Point = { readonly x: number; readonly y: number };
type Box = { readonly x: number; readonly y: number; readonly width: number; readonly height: number };

/**
 * Returns where the line from `a` to `b` enters and leaves a box, as fractions of the line's length, or null if the
 * line misses the box.
 */
export function intersectLineWithBox(
  a: Point,
  b: Point,
  { x, y, width, height }: Box,
): [enter: number, leave: number] | null {
  let [enter, leave] = [0, 1];
  for (const { from, to, low, high } of [
    { from: a.x, to: b.x, low: x, high: x + width },
    { from: a.y, to: b.y, low: y, high: y + height },
  ]) {
    const length = to - from;
    if (length === 0 && (from <= low || from >= high)) return null;
    if (length === 0) continue;
    const [one, other] = [(low - from) / length, (high - from) / length];
    enter = Math.max(enter, Math.min(one, other));
    leave = Math.min(leave, Math.max(one, other));
  }
  return enter < leave ? [enter, leave] : null;
}
