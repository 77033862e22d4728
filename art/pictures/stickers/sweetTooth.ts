import type { Drawings } from '../../machine/entry.ts';

/** Sweets from everywhere, and the size they feel. In blush, mint, cocoa and cream. */
export const drawings: Drawings = {};
