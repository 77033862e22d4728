import { EDITOR_TEXT_INSET } from '@/data/values';
import { FONT_SIZE_PIXELS, getContentCSS } from '@/editor/page/contentStyles';
import { editorFontFamilyCss, FALLBACK_FAMILIES, SYSTEM_EDITOR_FONT_FALLBACK_CSS } from './editorFontFamily';
import {
  BLUR_WRITING_CSS,
  FIRST_SCREEN_FADE_RATIO,
  NOTE_CONTINUES_CLASS,
  NOTE_IMAGE_DOC_ID,
  NOTE_IMAGE_MARK_BAND_CLASS,
  NOTE_IMAGE_MARK_FONT,
  PAGE_HEADER_FONT,
} from './noteDocument';
import type { PrintHtmlInput } from './PrintHtmlInput';
import { safeColor } from './safeColor';

const MUTED = '#8A8A8A';
const MARK_COLORS = { light: '#7A5CD6', dark: '#D9CCFF' };
const HEADER_COLORS = {
  light: { circle: 'rgba(255, 255, 255, 0.5)', date: '#1A1A1A', chip: '#FFFFFF', chipText: '#1A1A1A' },
  dark: { circle: '#262626', date: '#FFFFFF', chip: '#333333', chipText: '#FFFFFF' },
};

/** A sheet of the print service, in its pixels. */
const SHEET_WIDTH = 612;
const SHEET_MARGIN = 40;

const FONT_SIZES = Object.entries(FONT_SIZE_PIXELS)
  .map(([size, pixels]) => `font[size="${size}"] { font-size: ${pixels}px; }`)
  .join('\n  ');

export function printStyles(input: PrintHtmlInput): string {
  const { firstScreen, mark, target } = input;
  return [
    input.fontFaceCss,
    SYSTEM_EDITOR_FONT_FALLBACK_CSS,
    pageCss(input),
    getContentCSS('.pdf-content'),
    FONT_SIZES,
    itemCss,
    backdropCss(input),
    target === 'pdf' && sheetCss(input.sourceWidth),
    mark && markCss(mark),
    firstScreen && firstScreenCss(firstScreen),
  ]
    .filter(Boolean)
    .join('\n');
}

const pageCss = ({ sourceWidth, fontColor, backgroundColor, titleFontFace }: PrintHtmlInput) => `
html { -webkit-text-size-adjust: 100%; -webkit-print-color-adjust: exact; print-color-adjust: exact; }
body { margin: 0; background: ${safeColor(backgroundColor, '#FFFFFF')}; color: ${safeColor(fontColor, '#1A1A1A')}; font-family: ${FALLBACK_FAMILIES}; }
#${NOTE_IMAGE_DOC_ID} { position: relative; box-sizing: border-box; width: ${sourceWidth}px; overflow: hidden; }
.pdf-page { position: relative; }
.pdf-header { display: flex; align-items: center; gap: 10px; padding: 20px ${EDITOR_TEXT_INSET}px 0; font-size: 12px; line-height: 17px; opacity: 0.75; }
.pdf-mood { width: 44px; height: 44px; object-fit: contain; }
.pdf-content { position: relative; padding: ${EDITOR_TEXT_INSET}px ${EDITOR_TEXT_INSET}px 32px; }
.pdf-content .pdf-title { margin-bottom: 8px; font-family: ${editorFontFamilyCss(titleFontFace) || 'inherit'}; font-size: 20px; font-weight: 600; line-height: 1.4; }
.pdf-content img[src=""] { display: none; }
.pdf-voice-chip { display: inline-block; margin: 4px 0; padding: 4px 12px; border-radius: 14px; border: 1px solid ${MUTED}; font-size: 13px; line-height: 18px; }`;

const itemCss = `.pdf-content .pdf-sticker { position: absolute; z-index: 1; line-height: normal; break-inside: avoid; }
.pdf-content .pdf-sticker img { display: block; max-width: none; }
.pdf-content .pdf-art { width: 100%; height: 100%; object-fit: contain; }
.pdf-content .pdf-art.is-custom { border-radius: 10px; }`;

const PICTURE_SIZES: Record<string, string> = {
  contain: 'top / contain no-repeat',
  stretch: 'top / 100% 100% no-repeat',
  repeat: 'top / auto repeat',
};

const backdropCss = ({ backgroundDataUri, backgroundImageStyle }: PrintHtmlInput) => `
.pdf-backdrop { position: absolute; inset: 0; background: url("${(backgroundDataUri ?? '').replace(/["\\<>\s]/g, '')}") ${PICTURE_SIZES[backgroundImageStyle ?? ''] ?? 'top / cover no-repeat'}; }
.pdf-backdrop-top, .pdf-backdrop-bottom { position: absolute; left: 0; width: 100%; }
.pdf-backdrop-top { top: 0; }
.pdf-backdrop-bottom { bottom: 0; }`;

/** The page keeps its size in the middle of the sheet; one from a wider window shrinks to fit. */
const sheetCss = (sourceWidth: number) => `
@page { margin: 0; }
body { padding: ${SHEET_MARGIN}px 0; -webkit-box-decoration-break: clone; box-decoration-break: clone; }
#${NOTE_IMAGE_DOC_ID} { margin: 0 auto; overflow: visible; zoom: ${Math.min(1, SHEET_WIDTH / sourceWidth)}; }
.pdf-content img { break-inside: avoid; }`;

const markCss = ({ fontFaceCss, theme }: NonNullable<PrintHtmlInput['mark']>) => `${fontFaceCss}
.${NOTE_IMAGE_MARK_BAND_CLASS} { position: relative; height: 56px; display: flex; align-items: center; justify-content: center; }
#note-mark { display: inline-flex; align-items: center; gap: 6px; color: ${MARK_COLORS[theme]}; font: 600 13px/18px ${NOTE_IMAGE_MARK_FONT}, sans-serif; }
#note-mark.is-hidden { visibility: hidden; }
.pdf-mark-art { height: 24px; }`;

function firstScreenCss({ height, blurWriting, header }: NonNullable<PrintHtmlInput['firstScreen']>): string {
  const colors = HEADER_COLORS[header?.theme ?? 'light'];
  const fade = `linear-gradient(to bottom, #000 ${100 * (1 - FIRST_SCREEN_FADE_RATIO)}%, transparent)`;
  return `${header?.fontFaceCss ?? ''}
#${NOTE_IMAGE_DOC_ID} { height: ${height}px; }
.${NOTE_CONTINUES_CLASS} { height: 100%; overflow: hidden; -webkit-mask-image: ${fade}; mask-image: ${fade}; }
.pdf-header { opacity: 1; font-family: ${PAGE_HEADER_FONT}, sans-serif; font-size: 15px; line-height: 20px; font-weight: 500; }
.pdf-circle { display: flex; padding: 6px; border-radius: 50%; background: ${colors.circle}; }
.pdf-weekday { flex: 1; color: ${colors.date}; font-weight: 600; }
.pdf-notebook { display: inline-flex; align-items: center; gap: 6px; padding: 5px 12px; border-radius: 15px; background: ${colors.chip}; color: ${colors.chipText}; font-size: 13px; }
.pdf-notebook-sticker { width: 20px; height: 20px; object-fit: contain; }
${blurWriting ? BLUR_WRITING_CSS : ''}`;
}
