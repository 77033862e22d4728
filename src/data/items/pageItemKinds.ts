import { PAPER_KIND } from './notes/paper';
import { TREASURE_KIND } from './notes/treasureKind';
import { VOICE_NOTE_KIND } from './notes/voiceNote';
import { CUTOUT_KIND } from './photos/cutout';
import { DRAWING_KIND } from './photos/drawing';
import { STICKER_KIND } from './stickerKind';
import type { PageItemKind, PageItemKindSpec } from './types';
import { ownFile } from './itemParts';

// TODO: Sticky notes, text boxes and framed photos have their files listed, but no size or print yet.
const later = (files: PageItemKindSpec['files']): PageItemKindSpec => ({
  size: () => ({ width: 170, height: 170 }),
  files,
  album: files,
  forExport: () => null,
});

/** The names are stored in entries. */
export const PAGE_ITEM_KINDS: Readonly<Record<PageItemKind, PageItemKindSpec>> = {
  sticker: STICKER_KIND,
  stickyNote: later(() => []),
  textBox: later(() => []),
  photo: later(ownFile),
  cutout: CUTOUT_KIND,
  drawing: DRAWING_KIND,
  photoFrame: later(() => []),
  frameGrid: later(({ cells }) =>
    Array.isArray(cells) ? cells.filter((cell) => typeof cell === 'string' && cell) : [],
  ),
  voiceNote: VOICE_NOTE_KIND,
  treasure: TREASURE_KIND,
  paper: PAPER_KIND,
};
