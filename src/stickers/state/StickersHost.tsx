import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { prepareCatalog } from './prepareCatalog';
import { loadStickerBook } from './stickerBook';

/** Loads the catalog and the user's sticker book. Retries what has failed whenever the user returns to the app. */
export function StickersHost() {
  useEffect(() => {
    const load = () => {
      if (appState.current() !== 'active') return;
      void loadStickerBook();
      void prepareCatalog();
    };
    load();
    return appState.subscribe(load);
  }, []);
  return null;
}
