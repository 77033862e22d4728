export const PILL_HEIGHT = 56;
export const PILL_BOTTOM = 28;
/** The space to leave free at the end of content that scrolls behind the buy button. */
export const PILL_FOOTPRINT = PILL_HEIGHT + PILL_BOTTOM;
