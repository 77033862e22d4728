/** Height of the sheet at rest, without the safe area at the bottom of the screen. */
export const SHEET_BODY_HEIGHT = 328;
/**
 * Height of the row of buttons above the sheet, with the gaps around it. Only browsers that are zoomed in far have too
 * little space for this and the sheet.
 */
const SPACE_ABOVE = 80;

export const storageSheetHeight = (screenHeight: number, bottomInset: number): number =>
  Math.min(SHEET_BODY_HEIGHT + bottomInset, screenHeight - SPACE_ABOVE);

export const STORAGE_SHEET_RADIUS = 28;
