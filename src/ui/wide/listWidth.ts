/** The widest that the list grows, with its space at the sides. */
export const LIST_MAX_WIDTH = 712;
