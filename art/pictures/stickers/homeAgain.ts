import type { Drawings } from '../../machine/entry.ts';

/** Chores, pets and the light in the hall. In wood, violet, gold and cream. */
export const drawings: Drawings = {};
