import type { Drawings } from '../../machine/entry.ts';

/** Blank paper to write on or glue under a photo. */
export const drawings: Drawings = {};
