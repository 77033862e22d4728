import type { Drawings } from '../../machine/entry.ts';

/** Leaf, gold and milk. */
export const drawings: Drawings = {};
