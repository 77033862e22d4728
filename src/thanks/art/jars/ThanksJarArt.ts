import type { Shape } from '../shapes';

/** Where the pile of notes lies, in the box of 260 by 330. */
export type NotesPlace = { x: number; y: number; scaleX: number; scaleY: number };

/** What a jar is drawn of, from back to front; the notes lie between the body and the lid. */
export type ThanksJarArt = {
  /** Takes body, lid and glints into the box of 260 by 330. */
  transform: string;
  notes: NotesPlace;
  body: readonly Shape[];
  lid: readonly Shape[];
  glints: readonly Shape[];
};
