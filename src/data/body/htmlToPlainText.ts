export type PlainTextOptions = {
  blockSeparator?: string;
  inlineSeparator?: string;
  nbspReplacement?: string;
  decodeEntities?: boolean;
  trim?: boolean;
  /** Whether a line break at the end of a block counts beside the block's own. */
  blockEndBreaks?: boolean;
};

/** Removes the markup and keeps the entities. */
export const REMOVE_HTML_OPTS: PlainTextOptions = { decodeEntities: false };

/** One line, for sharing. */
export const SHARE_OPTS: PlainTextOptions = {
  blockSeparator: ' ',
  inlineSeparator: ' ',
  decodeEntities: false,
};

/** As the user typed it: an empty line is one line break. */
export const AS_TYPED_OPTS: PlainTextOptions = { blockEndBreaks: false };

/** The bare characters inside the HTML, for searching. */
export const SEARCH_OPTS: PlainTextOptions = {
  blockSeparator: '',
  inlineSeparator: '',
  nbspReplacement: '',
  decodeEntities: false,
  trim: false,
};

const ENTITIES: Record<string, string> = {
  '&amp;': '&',
  '&lt;': '<',
  '&gt;': '>',
  '&quot;': '"',
  '&#39;': "'",
  '&nbsp;': ' ',
};

export function htmlToPlainText(html: string | null | undefined, options: PlainTextOptions = {}): string {
  const {
    blockSeparator = '\n',
    inlineSeparator = '',
    nbspReplacement = ' ',
    decodeEntities = true,
    trim = true,
    blockEndBreaks = true,
  } = options;
  if (!html) return '';
  const block = () => blockSeparator;
  const inline = () => inlineSeparator;
  let text = blockEndBreaks ? html : html.replace(/<br\s*\/?>(?=<\/(?:div|p)>)/gi, '');
  // Known tags first: a lone "<" that was typed must not swallow the words up to the next of them.
  text = text
    .replace(/&nbsp;/gi, () => nbspReplacement)
    .replace(/<div>/gi, inline)
    .replace(/<\/(?:div|li)>|<br\s*\/?>/gi, block)
    .replace(/<p>/gi, inline)
    .replace(/<\/p>/gi, block)
    .replace(/<[^>]+>/g, inline);
  if (trim) text = text.trim();
  return decodeEntities ? decodeHtmlEntities(text) : text;
}

export const decodeHtmlEntities = (text: string | null | undefined): string =>
  text ? text.replace(/&(?:[a-z]+|#\d+);/g, (entity) => ENTITIES[entity] ?? entity) : '';
