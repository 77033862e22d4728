/** Of a sticker that is put on the page. */
export const DEFAULT_SCALE = 1;
export const DEFAULT_ROTATION = 0;
