import type { Wear } from '../../model/outfits.ts';

/** Each in its own colours. Those that other pictures wear, too, stand in model/outfits.ts. */
export const drawings: Record<string, () => Wear> = {};
