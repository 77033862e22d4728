import type { NewEntryParams } from './openNewNote';
import type { OpenNoteParams } from './openNote';
import type { ShopRoutes } from '@/stickers/shop/shopRoutes';

/** The screens over an entry, and what they are given. */
export type EditorRoutes = ShopRoutes & {
  CreateNote: NewEntryParams;
  EditNote: OpenNoteParams;
  EditStickerScreen: { sourceUri: string };
};
