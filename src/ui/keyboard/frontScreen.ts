/**
 * The id of the element that contains the topmost screen. In wide windows, the list beside an open entry isn't part of
 * that element, but can still be used.
 */
export const FRONT_SCREEN_ID = 'front-screen';
