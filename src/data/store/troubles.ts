/** What the user is told of, wherever it happens. */
export type Trouble = 'notStored' | 'entriesUnreadable';

type Listener = (trouble: Trouble) => void;

const listeners = new Set<Listener>();
let isFull = false;

export function tellTrouble(trouble: Trouble) {
  for (const listener of listeners) listener(trouble);
}

/** Said after each write of a setting or a small record. Of failures in a row, the first one is told. */
export function writeEnded({ isStored }: { isStored: boolean }) {
  const isNews = !isStored && !isFull;
  isFull = !isStored;
  if (isNews) tellTrouble('notStored');
}

/** Gives the function that ends it. */
export function subscribeTroubles(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
