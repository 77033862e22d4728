/** The narrowest window that gets the wide layout. */
const DESKTOP_MIN_WIDTH = 960;
/** The maximum width that is used in a window. */
const DESKTOP_MAX_WIDTH = 1440;
export const SIDEBAR_WIDTH = 240;
/** The width of the journals list next to an open entry. */
export const LIST_WIDTH = 380;

export const isDesktopWidth = (windowWidth: number) => windowWidth >= DESKTOP_MIN_WIDTH;

/** Returns the width that the sidebar leaves for the screens. */
export const desktopContentWidth = (windowWidth: number) =>
  Math.min(windowWidth, DESKTOP_MAX_WIDTH) - SIDEBAR_WIDTH;
