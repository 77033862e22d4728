import type { PaperDecor } from '@/thanks/store/ThanksPaperLook';
import type { Shape } from '../shapes';

type Decoration = (width: number, height: number) => readonly Shape[];

const none: Decoration = () => [];

/** In points of the paper. The words are written over them, so print keeps to the edges and the lower end corner. */
export const DECORATIONS: Readonly<Record<PaperDecor, Decoration>> = {
  berries: none,
  berry: none,
  gingham: none,
  bow: none,
  moon: none,
  clouds: none,
  stars: none,
  plaid: none,
  plaidRed: none,
  ribbon: none,
  holly: none,
  sprigs: none,
  flakes: none,
  knit: none,
};
