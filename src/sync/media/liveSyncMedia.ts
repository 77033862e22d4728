import { createStore } from '@/app/runtime/store';
import { mediaFetcher } from '@/data/media/mediaFetcher';
import type { SyncMedia } from './createSyncMedia';

/** The part of the sync that brings files; null while it is off. */
export const liveSyncMedia = createStore<SyncMedia | null>(null);

export function setLiveSyncMedia(media: SyncMedia | null) {
  const before = liveSyncMedia.get();
  liveSyncMedia.set(media);
  mediaFetcher.set(media);
  if (!media) void before?.releaseHeld();
}

/** By the names of the entry's files. */
export const syncMediaEntryOpened = (names: string[]) => void liveSyncMedia.get()?.entryOpened(names);
