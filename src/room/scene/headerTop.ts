/**
 * Returns the upper edge of the header. It is below the status bar on phones, and has some distance from the window's
 * edge in browsers.
 */
export const headerTop = (safeArea: number): number => Math.max(safeArea + 8, 16);
