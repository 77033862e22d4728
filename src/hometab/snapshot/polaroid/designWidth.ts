/** The width for which all lengths of a polaroid are designed. */
export const POLAROID_DESIGN_WIDTH = 312.517;
