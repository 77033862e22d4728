export const PILL_HEIGHT = 56;
export const PILL_BOTTOM = 28;
/** What lies under the buy pill keeps so much free below its end. */
export const PILL_FOOTPRINT = PILL_HEIGHT + PILL_BOTTOM;
