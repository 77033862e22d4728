import type { Drawings } from '../../machine/entry.ts';

/** Pots, beds and what crawls in them. In leaf, mint, rose and cream. */
export const drawings: Drawings = {};
