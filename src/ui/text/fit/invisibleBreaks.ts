// Invisible characters that determine where lines may end.

/** Preferred to the newer U+2060, for which Android would switch to another font. */
export const NO_BREAK = '\uFEFF';
export const MAY_BREAK = '\u200B';

/** Returns how long the first `length` characters of `text` are in `marked`, which is the text with such characters. */
export function lengthWithBreaks(marked: string, text: string, length: number): number {
  let found = 0;
  let end = 0;
  for (; found < length && end < marked.length; end += 1) if (marked[end] === text[found]) found += 1;
  return end;
}

export const withoutInvisibleBreaks = (text: string): string => text.replaceAll(/[\u200B\uFEFF]/g, '');
