import type { Drawings } from '../../machine/entry.ts';

/** What was on the table, from many kitchens. In honey, rose, leaf and cream. */
export const drawings: Drawings = {};
