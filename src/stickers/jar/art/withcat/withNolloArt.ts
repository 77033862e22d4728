import type { JarArt } from '../../styles/types';

/** By style, in the order of the sheet. */
export const WITH_NOLLO_ART: Readonly<Record<string, JarArt>> = {};
