import { readTable } from './read.ts';

export const packs = readTable<'kind' | 'name' | 'tab' | 'face' | 'colors' | 'idea' | 'first'>('packs');

/** Those that are won by chance, and those that everybody has for decorating pages. */
export const stickers = readTable<'id' | 'pack' | 'tier' | 'name' | 'tags' | 'kind' | 'direction'>(
  'stickers',
);
export const decoration = readTable<'id' | 'pack' | 'name' | 'tags'>('decoration');
