/**
 * Returns a function that returns the time of the last touch, or null if there was none yet. It has to be called
 * regularly, since it notices touches only when their number, which `touches` returns, has changed since the last call.
 */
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
