import type { Drawings } from '../../machine/entry.ts';

/** A summer at the sea, above and below. In blue, rose, biscuit and cream. */
export const drawings: Drawings = {};
