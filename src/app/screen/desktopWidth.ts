/** The narrowest window that gets the wide layout. */
export const DESKTOP_MIN_WIDTH = 960;

export const isDesktopWidth = (windowWidth: number) => windowWidth >= DESKTOP_MIN_WIDTH;
