import { createTurns } from '@/app/runtime/waiting/createTurns';
import { entries } from '@/data/entries/entries';
import { rebasePageItems } from '@/data/items/record/rebasePageItems';
import type { PageItemRecord } from '@/data/items/types';

/** Stores what changes on the page of an entry, and only that. */
export function keepPageItems(entryId: number, first: PageItemRecord) {
  const inTurn = createTurns();
  let stored = first;
  /** Tells whether the page is stored as it is shown. */
  return (items: PageItemRecord): Promise<boolean> =>
    inTurn(async () => {
      if (items === stored) return true;
      const before = stored;
      try {
        await entries.updateNotePageItems(entryId, (theirs) => rebasePageItems(before, items, theirs));
        stored = items;
        return true;
      } catch (error) {
        console.error('The first page could not be stored:', error);
        return false;
      }
    });
}
