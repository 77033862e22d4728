import type { Drawings } from '../../machine/entry.ts';

/** Flat, slightly faded plants, no faces. */
export const drawings: Drawings = {};
