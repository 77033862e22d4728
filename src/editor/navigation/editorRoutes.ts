import type { NewEntryParams } from './openNewNote';
import type { OpenNoteParams } from './openNote';

/** The screens over an entry, and what they are given. */
export type EditorRoutes = {
  CreateNote: NewEntryParams;
  EditNote: OpenNoteParams;
  EditStickerScreen: { sourceUri: string };
};
