import type { PageItemKind } from '@/data/items/types';
import type { TextKey } from '@/ui/locale/texts/Texts';

export const PAGE_ITEM_KIND_LABEL_KEYS = {
  sticker: 'journalA11y.layer.kind.sticker',
  stickyNote: 'journalA11y.layer.kind.stickyNote',
  textBox: 'journalA11y.layer.kind.textBox',
  photo: 'journalA11y.layer.kind.photo',
  cutout: 'journalA11y.layer.kind.cutout',
  drawing: 'journalA11y.layer.kind.drawing',
  photoFrame: 'journalA11y.layer.kind.frameGrid',
  frameGrid: 'journalA11y.layer.kind.frameGrid',
  voiceNote: 'journalA11y.layer.kind.voiceNote',
  treasure: 'journalA11y.layer.kind.treasure',
  paper: 'journalA11y.layer.kind.paper',
} as const satisfies Record<PageItemKind, TextKey>;
