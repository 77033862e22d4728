import { decodeHtmlEntities, htmlToPlainText, SHARE_OPTS } from '@/data/body/htmlToPlainText';

/** Returns an entry's text on a single line, for sharing with another app. */
export const formatTextForShare = (html: string | null | undefined): string =>
  decodeHtmlEntities(htmlToPlainText(html, SHARE_OPTS));
