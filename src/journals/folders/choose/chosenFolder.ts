import { createStore } from '@/app/runtime/store';
import { entriesState } from '@/data/entries/entriesState';
import { ALL_NOTE_GROUP_OBJ } from '@/journals/folders/allNoteGroup';
import { shownTab } from '@/journals/screen/shownTab';

/** The folder whose entries the journals list shows. */
export const chosenFolderId = createStore(ALL_NOTE_GROUP_OBJ.id);

/** Has the journals page show the folder's entries, whatever it showed before. */
export function showFolder(id: number) {
  chosenFolderId.set(id);
  shownTab.set('notes');
}

/** The folder for an entry that is begun beside the list; none beside all entries. */
export function folderToWriteIn(): number | undefined {
  // The other tabs know no folders.
  if (shownTab.get() !== 'notes') return undefined;
  const { noteGroups } = entriesState.get();
  return noteGroups.find(({ id }) => id === chosenFolderId.get())?.id;
}
