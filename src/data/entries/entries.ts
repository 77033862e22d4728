import { createEntries } from './createEntries';
import { entriesState } from './entriesState';

/** Every change to the diary that screens make. They read it with `useEntries`. */
export const entries = createEntries(entriesState);
