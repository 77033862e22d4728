/** What captures find in a printed entry. */

export const NOTE_IMAGE_DOC_ID = 'note-doc';
export const NOTE_IMAGE_MARK_BAND_CLASS = 'pdf-mark-band';
export const NOTE_IMAGE_MARK_ID = 'note-mark';
export const NOTE_IMAGE_MARK_FONT = 'NolloNoteMark';
export const PAGE_HEADER_FONT = 'NolloPageHeader';

/** Blank above the first words of a page, in pixels; every picture of a long entry has as much. */
export const PAGE_MARGIN = 20;

/** The page goes on below a picture of its first screen: there the writing fades out. */
export const NOTE_CONTINUES_CLASS = 'pdf-continues';
/** How much of such a picture the fading takes, from below. */
export const FIRST_SCREEN_FADE_RATIO = 0.183;

/** Letters give way to two soft shadows in their colour. */
export const BLUR_WRITING_CSS =
  '.pdf-title, .pdf-content, .pdf-content * { -webkit-text-fill-color: transparent !important; ' +
  'text-shadow: 0 0 0.5em currentColor, 0 0 0.5em currentColor !important; }';

/** Runs in the document: shows or hides the brand mark. */
export const noteImageMarkScript = (show: boolean): string =>
  `document.getElementById('${NOTE_IMAGE_MARK_ID}')?.classList.toggle('is-hidden', ${!show}); true;`;
