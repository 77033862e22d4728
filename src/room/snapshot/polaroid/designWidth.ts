/** Every length of a polaroid is drawn for this width. */
export const POLAROID_DESIGN_WIDTH = 312.517;
