import type { Drawings } from '../../machine/entry.ts';

/** Harvest, wool, and a little spooky. In honey, wood, rose and cream. */
export const drawings: Drawings = {};
