import { createStore } from '@/app/runtime/store';
import { ALL_NOTE_GROUP_OBJ } from '@/journals/folders/allNoteGroup';

/** The folder whose entries the journals list shows. */
export const chosenFolderId = createStore(ALL_NOTE_GROUP_OBJ.id);
