import { createStore } from '@/app/runtime/store';
import { entriesState } from '@/data/entries/entriesState';
import { ALL_NOTE_GROUP_OBJ } from '@/journals/folders/allNoteGroup';

/** The folder whose entries the journals list shows. */
export const chosenFolderId = createStore(ALL_NOTE_GROUP_OBJ.id);

/** Whether the journals page shows that list: the tabs beside it know no folders. */
export const isListShown = createStore(true);

/** The folder for an entry that is begun beside the list; none beside all entries. */
export function folderToWriteIn(): number | undefined {
  if (!isListShown.get()) return undefined;
  const { noteGroups } = entriesState.get();
  return noteGroups.find(({ id }) => id === chosenFolderId.get())?.id;
}
