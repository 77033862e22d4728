import type { AboutMeEntryStar } from '@/aboutme/world/AboutMeEntryStar';
import { earlyLetters } from '@/platform/earlyLetters';
import type { EditorNavigation } from './EditorNavigation';
import { showInEditor } from './editorsInFront';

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

export function openNewNote(navigation: EditorNavigation, params: NewEntryParams = {}) {
  showInEditor(navigation, {
    screen: 'CreateNote',
    params: { ...params, letters: earlyLetters.listen() },
  });
}
