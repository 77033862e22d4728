import { decodeHtmlEntities } from './htmlToPlainText';

const BREAK = /<\/?(?:div|li|p|br|h\d|blockquote|t[dh])\b[^>]*>/gi;
/** A lone "<" that was typed is no tag. */
const TAG = /<\/?[a-z!][^>]*>/gi;

/**
 * The words of an HTML text, for those who only count or compare them in thousands of entries: found in a third of the
 * time that its plain text takes, which also has its spaces right.
 */
export function bareText(html: string): string {
  const text = html.replace(BREAK, '\n').replace(TAG, '');
  return text.includes('&') ? decodeHtmlEntities(text.replace(/&nbsp;/gi, ' ')) : text;
}
