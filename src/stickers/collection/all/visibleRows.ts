import type { DieCutPriority } from '@/stickers/art/diecut/dieCutImages';

/** Tells the stickers of a list which rows are on the screen: those are painted first. */
export function createVisibleRows() {
  const priorities = new Map<string, DieCutPriority>();
  let visible: ReadonlySet<string> | null = null;
  let isThere = true;
  return {
    show(keys: readonly string[]) {
      visible = new Set(keys);
    },
    /** The same object for a row's whole life. Until the list has spoken, every row counts as seen. */
    priorityOf(key: string): DieCutPriority {
      const known = priorities.get(key);
      if (known) return known;
      const priority = { onScreen: () => isThere && (visible?.has(key) ?? true) };
      priorities.set(key, priority);
      return priority;
    },
    setThere(next: boolean) {
      isThere = next;
    },
  };
}
