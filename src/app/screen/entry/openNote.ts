import type { EditorNavigation } from './EditorNavigation';
import type { OpenNoteParams } from './editorRoutes';
import { isInFront, showInEditor } from './editorsInFront';

export function openNote(navigation: EditorNavigation, params: OpenNoteParams) {
  const { note, ...wishes } = params;
  const isShown = isInFront(note.unique_id) && Object.keys(wishes).length === 0;
  if (!isShown) showInEditor(navigation, { screen: 'EditNote', params });
}
