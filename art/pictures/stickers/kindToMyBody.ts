import type { Drawings } from '../../machine/entry.ts';

/** Period, pills, pain and getting better. In rose, milk, mint and cream. */
export const drawings: Drawings = {};
