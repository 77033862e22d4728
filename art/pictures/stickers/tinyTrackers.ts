import type { Drawings } from '../../machine/entry.ts';

/** Round signs of one size, flat, no faces, clear at 24 points. */
export const drawings: Drawings = {};
