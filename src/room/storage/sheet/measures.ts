/** The sheet at rest, without the inset at the screen's foot. */
export const SHEET_BODY_HEIGHT = 328;
export const STORAGE_SHEET_RADIUS = 28;
