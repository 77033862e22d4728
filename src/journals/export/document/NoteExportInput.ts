import type { PageItemExport } from '@/data/items/types';
import type { PrintHtmlInput } from '@/data/print/PrintHtmlInput';
import type { PageBackgroundPhotoRecord } from '@/editor/background/photo/pageBackgroundPhoto';
import type { PageRenderSize } from '@/editor/background/photo/renderPageBackground';
import type { BuiltInFile } from '@/platform/assets';
import type { ColorTheme } from '@/ui/theme/ThemeContext';

/** The page's ground: a colour, built-in pictures, or a photo of the user. */
export type ExportBackground = {
  isSolidColor?: boolean;
  value?: string | null;
  source?: BuiltInFile;
  imageStyle?: string | null;
  bottomSource?: BuiltInFile;
  topSource?: BuiltInFile;
  photo?: { record: PageBackgroundPhotoRecord; size: PageRenderSize };
};

/** An open entry as its exports need it. */
export type NoteExportInput = {
  /** The language of the interface. */
  fontLocale: string;
  title: string;
  firstLineTitle?: boolean;
  /** As it is stored. */
  bodyHtml: string;
  dateLabel: string;
  fontColor?: string | null;
  background?: ExportBackground | null;
  moodSticker: { fileName: unknown; fromServer?: boolean } | null;
  /** The bottom one first. */
  attachedStickers: readonly PageItemExport[];
  /** In points, as the entry was laid out. */
  windowWidth: number;
  /** By how much the text was larger there. */
  textScale?: number;
  /** Of the mark under a picture. */
  pageTheme?: ColorTheme;
};

/** Everything outside the text, as data addresses. */
export type NoteExportAssets = Pick<
  PrintHtmlInput,
  | 'images'
  | 'fontFaceCss'
  | 'titleFontFace'
  | 'bodyFontFace'
  | 'bodyFontSize'
  | 'backgroundDataUri'
  | 'backgroundBottomDataUri'
  | 'backgroundTopDataUri'
  | 'moodStickerDataUri'
  | 'stickers'
>;
