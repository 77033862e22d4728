type FontOptions = { fontSize?: number | string; fontFace?: string };

/** One line of the entry for each line of the text; runs of spaces keep their width. */
export function plainTextToNoteHtml(text: string | null | undefined, options: FontOptions = {}): string {
  if (!text) return '';
  const { fontSize, fontFace } = options;
  const attributes = [
    fontSize ? ` size="${fontSize}"` : '',
    fontFace ? ` face="${escapeText(fontFace).replaceAll('"', '&quot;')}"` : '',
  ].join('');
  return text
    .split('\n')
    .map((line) => (line ? withFixedSpaces(escapeText(line)) : '<br>'))
    .map((line) => `<div>${attributes ? `<font${attributes}>${line}</font>` : line}</div>`)
    .join('');
}

/** Quotes stay, as the editor page writes them. */
const escapeText = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

/** HTML drops spaces at the ends of a line and all but the first in between. */
const withFixedSpaces = (line: string) =>
  line.replace(/ +/g, (run, start: number) => {
    const endsLine = start + run.length === line.length;
    if (run.length === 1 && start > 0 && !endsLine) return run;
    return Array.from(run, (_, at) =>
      at % 2 === 0 || (endsLine && at === run.length - 1) ? '&nbsp;' : ' ',
    ).join('');
  });
