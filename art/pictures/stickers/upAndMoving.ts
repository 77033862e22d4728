import type { Drawings } from '../../machine/entry.ts';

/** Sport for people who are glad to have gone. In leaf, rose, blue and cream. */
export const drawings: Drawings = {};
