/** The page of an entry whose first line is its title. */
export function joinFirstLineTitle(
  title: string | null | undefined,
  body: string | null | undefined,
): string {
  const text = title?.trim() ?? '';
  const rest = body ?? '';
  if (text) return `<div>${text.split('\n').map(lineHtml).join('<br>')}</div>${rest}`;
  // Otherwise the first line of the body would become the title.
  return rest && `<div><br></div>${rest}`;
}

const lineHtml = (line: string) =>
  line
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .replace(/ {2,}/g, (run) => run.replace(/ /g, (space, at) => (at % 2 ? space : '&nbsp;')));
