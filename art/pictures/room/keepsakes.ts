import type { Drawings } from '../../machine/entry.ts';

/** Violet, gold and cream. */
export const drawings: Drawings = {};
