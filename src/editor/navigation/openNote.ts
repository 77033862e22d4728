import type { AboutMeEntryStar } from '@/aboutme/world/AboutMeEntryStar';
import type { NoteRow } from '@/data/db/types';
import type { EditorNavigation } from './EditorNavigation';
import { isInFront, showInEditor } from './editorsInFront';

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

export function openNote(navigation: EditorNavigation, params: OpenNoteParams) {
  const { note, ...wishes } = params;
  const isShown = isInFront(note.unique_id) && Object.keys(wishes).length === 0;
  if (!isShown) showInEditor(navigation, { screen: 'EditNote', params });
}
