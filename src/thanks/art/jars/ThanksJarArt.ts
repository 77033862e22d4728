import type { Shape } from '../shapes';

/** What a jar is drawn of, from back to front; the notes lie between the body and the lid. */
export type ThanksJarArt = {
  /** Takes body, lid and glints into the box of 260 by 330. */
  transform: string;
  /** Takes the notes there. */
  notesTransform: string;
  body: readonly Shape[];
  lid: readonly Shape[];
  glints: readonly Shape[];
};
