import type { NoteRow } from '@/data/db/types';
import type { EditorNavigation } from './EditorNavigation';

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
  aboutMeBadge?: string;
};

export const openNote = (navigation: EditorNavigation, params: OpenNoteParams) =>
  navigation.navigate('Editor', { screen: 'EditNote', params });
