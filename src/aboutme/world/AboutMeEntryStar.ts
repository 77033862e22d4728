import type { Rgb } from '../record/rgb';

/** A star as the entries that are linked to it show it. */
export type AboutMeEntryStar = {
  id: string;
  text: string;
  color: Rgb;
  /** The stars that hold it, the outermost one first. */
  pathIds: readonly string[];
};
