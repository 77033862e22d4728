import type { Wear } from '../../model/outfits.ts';
import { hands, wings } from './garments/hands.ts';
import { heads } from './garments/heads.ts';
import { necks } from './garments/necks.ts';
import { suits } from './garments/suits.ts';
import { tops } from './garments/tops.ts';

/** Each in its own colours. Those that other pictures wear, too, stand in model/outfits.ts. */
export const drawings: Record<string, () => Wear> = {
  ...heads,
  ...necks,
  ...tops,
  ...suits,
  ...hands,
  ...wings,
};
