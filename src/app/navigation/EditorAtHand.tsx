import { useEffect } from 'react';
import { runAfterInteractions } from '@/ui/motion/runAfterInteractions';
import { loadEditor } from './rootRoutes';

/** Fetches the editor while the user looks around, so that the first entry opens at once. */
export function EditorAtHand() {
  useEffect(() => {
    const { cancel } = runAfterInteractions(() => void loadEditor().catch(() => undefined));
    return cancel;
  }, []);
  return null;
}
