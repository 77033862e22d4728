import type { Visitor } from '../../../catalogue/visits.ts';
import { letters, recoloured, type Grid } from '../pixels.ts';
import { effects } from './effects.ts';

const {
  paw = [],
  wing = [],
  claws = [],
} = letters(`
  @paw
  .kkk
  kfff
  kfff
  kmmk
  .kk.

  @wing
  .kkk
  kfff
  kfFf
  .kfF
  ..kk

  @claws
  f.f.f
  .fff.
  ..f..
  ..f..
`);

/** What lies over the edge of a carried treasure, and what stays on the page behind its friend. */
export const commonParts = ({ species }: Visitor): Record<string, Grid> & { paw: Grid } =>
  ['owl', 'robin'].includes(species)
    ? { paw: wing, track: claws }
    : { paw, track: recoloured(effects['fx-paw'] ?? [], { v: 'f' }) };
