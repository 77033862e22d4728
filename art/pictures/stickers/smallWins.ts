import type { Drawings } from '../../machine/entry.ts';

/** A medal for what nobody else applauds. In gold, leaf, lilac and cream. */
export const drawings: Drawings = {};
