/** What the sizes of `font` elements mean, on the page and in prints. */
export const FONT_SIZE_PIXELS: Readonly<Record<number, number>> = {
  1: 12,
  2: 14,
  3: 16,
  4: 19,
  5: 23,
  6: 28,
  7: 36,
};

export const DEFAULT_FONT_SIZE_PIXELS = 16;

/** The styles of an entry's text, for the element that holds it. */
export const getContentCSS = (content: string): string => `
${content} { font-size: ${DEFAULT_FONT_SIZE_PIXELS}px; line-height: 1.6; overflow-wrap: anywhere; text-align: start; }
${content} div, ${content} p { unicode-bidi: plaintext; }
${content} p { margin: 0; }
${content} img { max-width: 100%; vertical-align: bottom; }
${content} img:not([data-filename]), ${content} img[data-filename=""] { display: none; }
${content} a { color: inherit; }
${content} ul, ${content} ol { margin: 4px 0; padding-inline-start: 24px; }
${content} blockquote { margin: 8px 0; padding-inline-start: 12px; border-inline-start: 3px solid currentColor; }
${content} pre { white-space: pre-wrap; }
${content} hr { border: 0; border-top: 1px solid currentColor; opacity: 0.3; }
${content} table { max-width: 100%; border-collapse: collapse; }
${content} .photo-group { display: flex; flex-wrap: wrap; gap: 6px; }`;
