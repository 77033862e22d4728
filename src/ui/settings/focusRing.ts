/** Draws the keyboard's focus inside a row, whose card would cut it off outside. Not a style sheet's: those yield. */
export const INNER_FOCUS_RING = { outlineOffset: -8 };
