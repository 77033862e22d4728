/** Browsers don't enlarge the page for users who want larger letters: the host tells by how much. */
export const scaledFontSize = (pixels: number): string => `calc(${pixels}px * var(--text-scale, 1))`;
