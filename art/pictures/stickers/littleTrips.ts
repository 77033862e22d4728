import type { Drawings } from '../../machine/entry.ts';

/** By bus, boat, boot or only in thought. In mint, honey, violet and cream. */
export const drawings: Drawings = {};
