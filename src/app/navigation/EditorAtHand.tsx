import { useEffect } from 'react';
import { ensureEditorFontsReady } from '@/settings/fonts/editorFontStore';
import { runAfterInteractions } from '@/ui/motion/runAfterInteractions';
import { loadEditor } from './rootRoutes';

/** Fetches the editor while the user looks around, so that the first entry opens at once. */
export function EditorAtHand() {
  useEffect(() => {
    void ensureEditorFontsReady();
    return runAfterInteractions(() => void loadEditor().catch(() => undefined)).cancel;
  }, []);
  return null;
}
