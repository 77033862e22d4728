import type { NewEntryParams } from './openNewNote';
import type { OpenNoteParams } from './openNote';
import type { ShopRoutes } from '@/stickers/shop/shopRoutes';

/** The screens over an entry, and what they are given. */
export type EditorRoutes = ShopRoutes & {
  CreateNote: NewEntryParams;
  EditNote: OpenNoteParams;
  EditStickerScreen: { sourceUri: string };
  /** The other versions of an entry. */
  ConflictCopyViewer: { noteUniqueId: string };
  /** Which of the two sets of packs is put into order. */
  StickerSettings: { journalStickerMode: boolean };
};
