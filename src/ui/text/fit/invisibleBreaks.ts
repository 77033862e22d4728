// Invisible characters that determine where lines may end.

/** Preferred to the newer U+2060, for which Android would switch to another font. */
export const NO_BREAK = '\uFEFF';
export const MAY_BREAK = '\u200B';

export const withoutInvisibleBreaks = (text: string): string => text.replaceAll(/[\u200B\uFEFF]/g, '');
