import type { Drawings } from '../../machine/entry.ts';

/** Festivals of many peoples, each by its light or its sweet. In gold, rose, plum and cream. */
export const drawings: Drawings = {};
