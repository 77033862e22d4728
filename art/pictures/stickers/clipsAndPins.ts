import type { Drawings } from '../../machine/entry.ts';

/** Small things that seem to hold the paper. */
export const drawings: Drawings = {};
