import { changeStarEntries } from './changeWorld';

/** Links an entry to the star that it was started from. */
export const linkEntryToStar = (starId: string, entryId: string): Promise<{ ok: boolean }> =>
  changeStarEntries(starId, { add: [entryId] });
