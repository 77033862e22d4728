import { createEntries } from './createEntries';
import { entriesState } from './entriesState';

/** Changes entries and folders. Components read them with `useEntries`. */
export const entries = createEntries(entriesState);
