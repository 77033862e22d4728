// Invisible characters that determine where lines may end.

/** Unlike the newer U+2060, Android doesn't look for a font that has this character. */
export const NO_BREAK = '\uFEFF';
export const MAY_BREAK = '\u200B';

export const withoutInvisibleBreaks = (text: string): string => text.replaceAll(/[\u200B\uFEFF]/g, '');
