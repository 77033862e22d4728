import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';
import { useStore } from '@/app/runtime/useStore';
import type { NoteRow } from '@/data/db/types';
import { createEntries, type Entries, type EntriesState } from './createEntries';
import { takeFirstRows } from './firstRows';

export type NotesContextValue = EntriesState & Entries['actions'] & Pick<Entries, 'noteToOpen'>;

export const NotesContext = createContext<NotesContextValue | undefined>(undefined);

/** Stands above the navigation; loads the entries at its first mount. */
export function NotesProvider({ children }: { children: ReactNode }) {
  const [entries] = useState(() => createEntries(takeFirstRows()));
  const state = useStore(entries.state);
  useEffect(() => entries.start(), [entries]);
  // TODO: push the mood widget once what it shows has rested for a moment.
  const value: NotesContextValue = { ...state, ...entries.actions, noteToOpen: entries.noteToOpen };
  return <NotesContext value={value}>{children}</NotesContext>;
}

export function useNotes(): NotesContextValue {
  const notes = useContext(NotesContext);
  if (!notes) throw new Error('No NotesProvider stands above this screen');
  return notes;
}

/** Gives, for an entry's row, what the editor opens and the row as it is stored at that moment. */
export const useNoteToOpen = (): ((row: NoteRow) => { note: NoteRow; opened: NoteRow }) =>
  useNotes().noteToOpen;
