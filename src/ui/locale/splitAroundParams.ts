export type TextPart = { part: string; text: string };

/**
 * A translated sentence in pieces, so that its parameters can be drawn in another style: each piece is "text" or
 * the name of the parameter that stands there.
 */
export function splitAroundParams(
  translate: (params: Record<string, string>) => string,
  params: Readonly<Record<string, string>>,
): TextPart[] {
  // Control characters mark the places: no text contains them.
  const marked = Object.entries(params).map(([part, text], i) => ({
    mark: String.fromCharCode(i + 1),
    piece: { part, text },
  }));
  const sentence = translate(Object.fromEntries(marked.map(({ mark, piece }) => [piece.part, mark])));
  const marks = marked.map(({ mark }) => mark).join('');
  return sentence
    .split(new RegExp(`([${marks}])`))
    .map((text) => marked.find(({ mark }) => mark === text)?.piece ?? { part: 'text', text })
    .map(({ part, text }, at, pieces) => {
      const endsTwice = part === 'text' && text.startsWith('.') && pieces[at - 1]?.text.endsWith('.');
      return { part, text: endsTwice ? text.slice(1) : text };
    })
    .filter(({ text }) => text !== '');
}
