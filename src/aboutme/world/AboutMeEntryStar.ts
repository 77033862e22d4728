/** A star as the entries that are linked to it show it. */
export type AboutMeEntryStar = {
  id: string;
  text: string;
  /** Red, green and blue, up to 255. */
  color: readonly [number, number, number];
  /** The stars that hold it, the outermost one first. */
  pathIds: readonly string[];
};
