import type { Drawings } from '../../machine/entry.ts';

/** Coffee, tea and what lies next to the cup. In cocoa, biscuit, mint and cream. */
export const drawings: Drawings = {};
