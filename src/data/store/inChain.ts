/** Runs steps one after another; a step that fails leaves no trace. */
export function inChain() {
  let last: Promise<void> = Promise.resolve();
  return (step: () => Promise<void>): Promise<void> => {
    last = last.then(step).catch(() => undefined);
    return last;
  };
}
