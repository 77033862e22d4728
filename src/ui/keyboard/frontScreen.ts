/** The element around the screen that lies on top; below it an entry leaves the list in use. */
export const FRONT_SCREEN = 'front-screen';
