/** In a browser the gesture's own way begins only once it is recognised, which may be late in a quick drag. */
export const DRAG_FROM_PRESS: boolean = true;
