import type { Drawings } from '../../machine/entry.ts';

/** Love, friends and family, near and far. In rose, blush, lilac and cream. */
export const drawings: Drawings = {};
