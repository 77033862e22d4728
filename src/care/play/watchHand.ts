/** Asked now and then, tells when the hand last did something; null before it has. */
export function watchHand(touches: () => number): (now: number) => number | null {
  let seen = touches();
  let last: number | null = null;
  return (now) => {
    if (touches() !== seen) {
      seen = touches();
      last = now;
    }
    return last;
  };
}
