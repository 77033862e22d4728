import { canonicalJson } from './canonicalJson';
import { createHeldValue, type HeldValue } from './createHeldValue';
import { parseJson } from './json';
import { noteStored } from './unreadable';

export type HeldJsonKey<T> = Omit<HeldValue<T>, 'set'> & {
  /** The updater gives the next value and leaves the one it gets as it is. */
  update: (updater: (value: T) => T) => Promise<T>;
  /** Back to the start, for developer resets. */
  reset: () => void;
};

type Options<T> = {
  key: string;
  /** The value while nothing usable is stored. */
  empty: T;
  /** Applied to all that is read, and to all that an update gives. */
  sanitize: (value: unknown) => T;
  /** After each write that landed: `syncedWriteHappened` for a record that travels. */
  onWritten?: () => void;
  /** For warnings. */
  name: string;
};

/** One JSON record, held in memory and stored under one key. */
export function createHeldJsonKey<T>({ key, empty, sanitize, onWritten, name }: Options<T>): HeldJsonKey<T> {
  const parse = (text: string | null): T => {
    const value = text === null ? empty : cleanOrEmpty(parseJson(text));
    noteStored(key, text, value, empty);
    return value;
  };
  const cleanOrEmpty = (stored: unknown): T => {
    if (stored === undefined) return empty;
    try {
      return sanitize(stored);
    } catch {
      return empty;
    }
  };
  const hold = () => createHeldValue({ key, fallback: empty, parse, name });
  let held = hold();

  return {
    load: () => held.load(),
    snapshot: () => held.snapshot(),
    subscribe: (listener) => held.subscribe(listener),
    isStored: () => held.isStored(),
    async update(updater) {
      if (!held.snapshot().loaded) await held.load();
      const { loaded, value } = held.snapshot();
      // A record that can't be read may hold more than `empty`: nothing is written over it.
      if (!loaded) throw new Error(`[${name}] can't be changed while it can't be read`);
      const next = sanitize(updater(value));
      if (held.isStored() && canonicalJson(next) === canonicalJson(value)) return value;
      await held.set(next, JSON.stringify(next), onWritten);
      return next;
    },
    reset() {
      held = hold();
    },
  };
}
