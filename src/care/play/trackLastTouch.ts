/** Returns a function to call regularly. It returns the time of the last touch, or null if there was none yet. */
export function trackLastTouch(touches: () => number): (now: number) => number | null {
  let count = touches();
  let last: number | null = null;
  return (now) => {
    if (touches() !== count) {
      count = touches();
      last = now;
    }
    return last;
  };
}
