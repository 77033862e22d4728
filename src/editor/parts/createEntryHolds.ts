/** Says that the entry is stored: above its text if something below is worth a look. */
export type TellSaved = (position?: 'top' | 'bottom') => void;

/** What a part shows before the screen of an entry goes on. */
export type EntryHold = {
  /** Done was pressed and the entry is stored. True when the part tells so itself; the page then stays. */
  afterDone?: (tellSaved: TellSaved) => boolean;
  /** The user wants to leave; the screen may stand for a while yet. */
  onLeave?: () => void;
  /** Gives what leaving waits for, and null when there is nothing to show. */
  beforeLeave?: (way: 'back' | 'done') => Promise<unknown> | null;
};

export type EntryHolds = ReturnType<typeof createEntryHolds>;

/** Asks the parts of an entry's screen in their order. One of them shows something at a time. */
export function createEntryHolds() {
  const parts = new Set<() => EntryHold>();
  return {
    add(part: () => EntryHold): () => void {
      parts.add(part);
      return () => void parts.delete(part);
    },
    afterDone: (tellSaved: TellSaved): boolean =>
      [...parts].some((part) => part().afterDone?.(tellSaved) === true),
    onLeave: () => parts.forEach((part) => part().onLeave?.()),
    beforeLeave(way: 'back' | 'done'): Promise<unknown> | null {
      for (const part of parts) {
        const shown = part().beforeLeave?.(way);
        if (shown) return shown;
      }
      return null;
    },
  };
}
