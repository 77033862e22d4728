import type { AboutMeEntryStar } from '@/aboutme/world/AboutMeEntryStar';
import type { NoteRow } from '@/data/db/types';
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

export type NewEntryParams = {
  entryPoint?: 'calendar' | 'look_forward' | 'continue';
  /** The creation time of an entry written for another day, with its offset. */
  editDate?: string;
  /** The `unique_id` of the look-forward line that the entry answers. */
  lookForwardId?: string;
  promptId?: string;
  promptText?: string;
  /** The entry that this one goes on with. */
  continueFrom?: {
    uniqueId: string;
    title: string | null;
    groupId: number | null;
    backgroundId: string | number | null;
    fontColor: string | null;
  };
  /** The folder that it goes into; else it is the default one. */
  groupId?: number;
  /** The star of About Me that it is written for, and what its badge shows until the two are linked. */
  aboutMeStarId?: string;
  aboutMeBadge?: AboutMeEntryStar;
  /** A sticker that the user chose to write with. */
  useStickerId?: number;
  /** The ticket of what is typed before the entry stands. */
  letters?: number;
};

export type OpenNoteParams = {
  note: NoteRow;
  isNew?: boolean;
  /** The file name of the picture to bring into view. */
  scrollToImage?: string;
  openComments?: boolean;
  useStickerId?: number;
  entryPoint?: string;
  openMood?: boolean;
  lookForwardId?: string;
  aboutMeStarId?: string;
  aboutMeBadge?: AboutMeEntryStar;
};
