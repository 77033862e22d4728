import type { JarArt } from '../../styles/types';
import { MAPLE_AMBER_ART } from './mapleAmber';

/** By style, in the order of the sheet. */
export const SEASONS_ART: Readonly<Record<string, JarArt>> = {
  'glass-maple-amber': MAPLE_AMBER_ART,
};
