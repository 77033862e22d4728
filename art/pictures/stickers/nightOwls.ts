import type { Drawings } from '../../machine/entry.ts';

/** Moon, stars, dreams and lying awake. In night, gold, lilac and cream. */
export const drawings: Drawings = {};
