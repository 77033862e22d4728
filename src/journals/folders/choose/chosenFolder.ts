import { createStore } from '@/app/runtime/store';
import { entriesState } from '@/data/entries/entriesState';
import { ALL_NOTE_GROUP_OBJ } from '@/journals/folders/allNoteGroup';

/** The folder whose entries the journals list shows. */
export const chosenFolderId = createStore(ALL_NOTE_GROUP_OBJ.id);

/** The folder for an entry that is begun beside the list; none while the list shows all entries. */
export function folderToWriteIn(): number | undefined {
  const { noteGroups } = entriesState.get();
  return noteGroups.find(({ id }) => id === chosenFolderId.get())?.id;
}
