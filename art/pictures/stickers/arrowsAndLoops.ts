import type { Drawings } from '../../machine/entry.ts';

/** One brush line each in violet, rose or gold, as if drawn by Nollo. */
export const drawings: Drawings = {};
