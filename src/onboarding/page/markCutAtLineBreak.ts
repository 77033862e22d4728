/**
 * Phones put no dots where a text is cut between two paragraphs. This ends it there with them, given the lines as they
 * were laid out; any other text stays as it is.
 */
export function markCutAtLineBreak(text: string, lines: readonly string[], limit: number): string {
  const shown = lines.slice(0, Math.max(0, limit));
  if (shown.length < limit) return text;
  let at = 0;
  for (const line of shown) {
    const words = line.endsWith('\n') ? line.slice(0, -1) : line;
    if (!text.startsWith(words, at)) return text;
    at += words.length;
    if (text[at] === '\n') at += 1;
  }
  if (text[at - 1] !== '\n' || text.slice(at).trim() === '') return text;
  const head = text.slice(0, at).trimEnd();
  return head === '' ? text : `${head}…`;
}
