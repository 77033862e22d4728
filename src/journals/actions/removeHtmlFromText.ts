import { htmlToPlainText, REMOVE_HTML_OPTS } from '@/data/body/htmlToPlainText';

/** The words, line by line. */
export const removeHtmlFromText = (html: string | null | undefined): string =>
  htmlToPlainText(html, REMOVE_HTML_OPTS);
