/** What the user is told of, wherever it happens. */
export type Trouble = 'notStored' | 'entriesUnreadable' | 'journalDamaged' | 'journalGone';

type Listener = (trouble: Trouble) => void;

const listeners = new Set<Listener>();
/** What happened before anybody could tell it. */
const untold = new Set<Trouble>();
let isFull = false;

export function tellTrouble(trouble: Trouble) {
  if (listeners.size === 0) untold.add(trouble);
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
  for (const trouble of untold) listener(trouble);
  untold.clear();
  return () => void listeners.delete(listener);
}
