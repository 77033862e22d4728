import { readTable } from './read.ts';

/** Those that are won by chance stand in packs of the kind "pool"; the others are for decorating pages, and free. */
export const packs = readTable<'kind' | 'name' | 'tab' | 'face' | 'colors' | 'idea' | 'first' | 'releasedAt'>(
  'packs',
);
export const stickers = readTable<'id' | 'pack' | 'tier' | 'name' | 'tags' | 'kind' | 'direction'>(
  'stickers',
);
export const decoration = readTable<'id' | 'pack' | 'name' | 'tags'>('decoration');
/** Their pictures come with the app. */
export const builtIn = readTable<'tab' | 'id' | 'name' | 'tags'>('builtIn');

/** The archives that the app unpacks. */
export const archives = {
  allStickers: packs.filter(({ kind }) => kind === 'pool'),
  allJournalStickers: packs.filter(({ kind }) => kind !== 'pool'),
};
