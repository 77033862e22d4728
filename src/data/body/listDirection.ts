/** Lists go the way of their first words, as other lines do by themselves. What is stored doesn't say so. */
export const withListDirection = (html: string) =>
  html.replaceAll(/<[ou]l\b(?![^>]*\sdir=)/gi, '$& dir="auto"');

export const withoutListDirection = (html: string) => html.replaceAll(/(<[ou]l\b[^>]*?) dir="auto"/gi, '$1');
