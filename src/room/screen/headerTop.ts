/** On phones it keeps clear of the clock, in a browser of the window's edge. */
export const headerTop = (safeArea: number): number => Math.max(safeArea + 8, 16);
