import type { Drawings } from '../../machine/entry.ts';

/** School, studies, work and the way out. In gold, blue, slate and cream. */
export const drawings: Drawings = {};
