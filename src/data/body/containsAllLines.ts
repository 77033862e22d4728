/** Whether a text still contains every line of an earlier version, in any order. */
export function containsAllLines(html: string | null | undefined, earlier: string | null): boolean {
  const lines = linesOf(html);
  return linesOf(earlier).every((line) => lines.includes(line));
}

const linesOf = (html: string | null | undefined): string[] =>
  (html ?? '').split(/<\/?(?:div|p|br|[uo]l|li)\b[^>]*>/i).filter(Boolean);
