import type { NoteRow } from '@/data/db/types';
import { entriesState } from '@/data/entries/entriesState';
import { scopedEntries } from './scope';
import { heldWiki } from './store/heldWiki';

/** Returns the entries that the user currently allows the cat to read. */
export const listReadableEntries = (): NoteRow[] =>
  scopedEntries(entriesState.get().allNotes, {
    store: heldWiki.snapshot().value,
    now: new Date().toISOString(),
  });
