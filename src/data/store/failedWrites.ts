type Listener = () => void;

const listeners = new Set<Listener>();
let isTold = false;

/** Said after each write of a setting or a small record. Of failures in a row, the first one is told. */
export function writeEnded({ isStored }: { isStored: boolean }) {
  const isNews = !isStored && !isTold;
  isTold = !isStored;
  if (isNews) for (const listener of listeners) listener();
}

/** Gives the function that ends it. */
export function subscribeFailedWrites(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
