import { useEffect, useSyncExternalStore } from 'react';
import { useStore } from '@/app/runtime/useStore';
import { useEntries } from '@/data/entries/entriesState';
import { cacheBustedSource } from '@/data/media/cacheBustedSource';
import { liveSyncMedia } from './liveSyncMedia';
import { syncMediaState } from './syncMediaState';

/** Makes a shown file come that is still on another device. Once it is here, views load it by a new address. */
export function useSyncedMediaUri<Uri extends string | null>(name: string, uri: Uri): Uri | string {
  const revision = useEntries(({ writtenMedia }) => writtenMedia.get(name));
  const media = useStore(liveSyncMedia);
  const isWaiting = useSyncExternalStore(syncMediaState.subscribe, () =>
    syncMediaState.snapshot().value.waiting.some(({ filename }) => filename === name),
  );
  useEffect(() => {
    if (isWaiting) media?.fileShown(name);
  }, [media, isWaiting, name]);
  if (uri === null || revision === undefined) return uri;
  return cacheBustedSource(uri, { filename: name, cacheKey: `${name}~w${revision}` }).uri;
}
