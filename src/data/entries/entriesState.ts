import { useSyncExternalStore } from 'react';
import { createStore } from '@/app/runtime/store';
import type { DashboardNoteRow, NoteGroupRow, NoteRow } from '@/data/db/types';
import { NO_WRITTEN_MEDIA, type WrittenMedia } from '@/data/media/writtenMedia';

export type EntriesState = {
  /** Every live entry, with its writes in flight laid over it. Rows are never changed in place. */
  allNotes: readonly NoteRow[];
  /** What a list from the newest on begins with until `allNotes` is read. */
  newestNotes: readonly NoteRow[];
  dashboardNotes: readonly DashboardNoteRow[];
  noteGroups: readonly NoteGroupRow[];
  /** True once `allNotes` holds the stored entries. */
  isHydrated: boolean;
  writtenMedia: WrittenMedia;
};

export const NO_ENTRIES: EntriesState = {
  allNotes: [],
  newestNotes: [],
  dashboardNotes: [],
  noteGroups: [],
  isHydrated: false,
  writtenMedia: NO_WRITTEN_MEDIA,
};

/** The diary that all screens share. */
export const entriesState = createStore(NO_ENTRIES);

/**
 * What `select` takes from the diary: a field of it, or a fact made by `oncePerChange`. The screen is drawn again only
 * when that is another value, so `select` never builds a new one.
 */
export const useEntries = <T>(select: (diary: EntriesState) => T): T =>
  useSyncExternalStore(entriesState.subscribe, () => select(entriesState.get()));
