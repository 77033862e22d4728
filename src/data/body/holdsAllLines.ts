/** Whether the text still has each line of an earlier one: those that were cut out and pasted elsewhere aren't lost. */
export function holdsAllLines(html: string | null | undefined, earlier: string | null): boolean {
  const lines = linesOf(html);
  return linesOf(earlier).every((line) => lines.includes(line));
}

const linesOf = (html: string | null | undefined): string[] =>
  (html ?? '').split(/<\/?(?:div|p|br|[uo]l|li)\b[^>]*>/i).filter(Boolean);
