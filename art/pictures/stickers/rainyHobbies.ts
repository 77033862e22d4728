import type { Drawings } from '../../machine/entry.ts';

/** Books, music and busy hands. In violet, honey, slate and cream. */
export const drawings: Drawings = {};
