/**
 * Whether to measure drags from where the finger went down. Phones don't need this, since the gesture's own translation
 * is accurate there.
 */
export const DRAG_FROM_PRESS: boolean = false;
