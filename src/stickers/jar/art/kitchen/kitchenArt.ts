import type { JarArt } from '../../styles/types';

/** By style, in the order of the sheet. */
export const KITCHEN_ART: Readonly<Record<string, JarArt>> = {};
