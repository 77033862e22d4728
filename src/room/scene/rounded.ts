/** Keeps the paths of drawings short. */
export const rounded = (length: number): number => Math.round(length * 100) / 100;
