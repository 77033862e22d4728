import type { Drawings } from '../../machine/entry.ts';

/** Strips of tape, 4 to 1, torn at both ends, see-through by a fifth. */
export const drawings: Drawings = {};
