/** Whether a drag counts from where the finger came down, instead of by the gesture's own way. */
export const DRAG_FROM_PRESS: boolean = false;
