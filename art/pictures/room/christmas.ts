import type { Drawings } from '../../machine/entry.ts';

/** Rose, cream and sky. */
export const drawings: Drawings = {};
