import { allEntries } from './allEntries.ts';
import { entryBodies } from './entryBodies.ts';
import type { Figure } from './figure.ts';
import { keyToLetter } from './keyToLetter.ts';
import { manyFiles } from './manyFiles.ts';
import { manyRows } from './manyRows.ts';
import { openingEmpty, openingFull } from './opening.ts';
import { openingEntry } from './openingEntry.ts';
import { savedEntries } from './savedEntries.ts';

/** What `npm run bench` takes: one line a figure. */
export const figures: Figure[] = [
  manyRows,
  manyFiles,
  entryBodies,
  savedEntries,
  allEntries,
  openingEmpty,
  openingFull,
  keyToLetter,
  openingEntry,
];
