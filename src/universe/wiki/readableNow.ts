import type { NoteRow } from '@/data/db/types';
import { entriesState } from '@/data/entries/entriesState';
import { scopedEntries } from './scope';
import { heldWiki } from './store/heldWiki';

/** The entries that the user lets be read, as things stand. */
export const readableNow = (): NoteRow[] =>
  scopedEntries(entriesState.get().allNotes, {
    store: heldWiki.snapshot().value,
    now: new Date().toISOString(),
  });
