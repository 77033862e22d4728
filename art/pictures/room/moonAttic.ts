import type { Drawings } from '../../machine/entry.ts';

/** Night, gold and plum. */
export const drawings: Drawings = {};
