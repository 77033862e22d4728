import { decodeHtmlEntities, htmlToPlainText, SHARE_OPTS } from '@/data/body/htmlToPlainText';

/** An entry's words on one line, as another app gets them. */
export const formatTextForShare = (html: string | null | undefined): string =>
  decodeHtmlEntities(htmlToPlainText(html, SHARE_OPTS));
