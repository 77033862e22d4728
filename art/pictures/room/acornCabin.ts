import type { Drawings } from '../../machine/entry.ts';

/** Honey, cocoa and sage, which is leaf with cream. */
export const drawings: Drawings = {};
