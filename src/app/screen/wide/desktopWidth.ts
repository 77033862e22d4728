/** The narrowest window that gets the wide layout. */
const DESKTOP_MIN_WIDTH = 960;
/** The widest one whose whole width is used. */
const DESKTOP_MAX_WIDTH = 1440;
export const SIDEBAR_WIDTH = 240;
/** The journals list beside an open entry. */
export const LIST_WIDTH = 380;

export const isDesktopWidth = (windowWidth: number) => windowWidth >= DESKTOP_MIN_WIDTH;

/** What the sidebar leaves to the screens. */
export const desktopContentWidth = (windowWidth: number) =>
  Math.min(windowWidth, DESKTOP_MAX_WIDTH) - SIDEBAR_WIDTH;
