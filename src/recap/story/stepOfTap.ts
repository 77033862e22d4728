/** Returns -1 for a tap in the first third of the story, otherwise 1. `window` is the window's width. */
export function stepOfTap(tap: { x: number; window: number; storyWidth: number; isRTL: boolean }): 1 | -1 {
  const fromLeft = tap.x - (tap.window - tap.storyWidth) / 2;
  const fromStart = tap.isRTL ? tap.storyWidth - fromLeft : fromLeft;
  return fromStart < tap.storyWidth / 3 ? -1 : 1;
}
