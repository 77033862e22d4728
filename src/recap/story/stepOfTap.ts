/** Back for a tap in the first third of the story, which stands in the middle of the window; else on. */
export function stepOfTap(tap: { x: number; window: number; story: number; isRTL: boolean }): 1 | -1 {
  const fromLeft = tap.x - (tap.window - tap.story) / 2;
  const fromStart = tap.isRTL ? tap.story - fromLeft : fromLeft;
  return fromStart < tap.story / 3 ? -1 : 1;
}
