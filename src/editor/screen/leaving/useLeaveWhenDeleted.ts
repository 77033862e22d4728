import { CommonActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { database } from '@/data/db/database';
import { useNotes } from '@/data/entries/NotesContext';
import { useScreenFocused } from '@/ui/motion/visible/useScreenFocused';
import type { OpenEntry } from '../../entry/OpenEntry';
import { useEntryField } from '../../entry/useEntryField';
import type { Leaving } from './useLeaving';

/** An entry that was deleted in the list beside it, or on a screen above this one, isn't written any further. */
export function useLeaveWhenDeleted(entry: OpenEntry, { leaveBy }: Pick<Leaving, 'leaveBy'>): void {
  const { allNotes, isHydrated } = useNotes();
  const id = useEntryField(entry, 'id');
  const isFocused = useScreenFocused();
  const isMissing = isHydrated && id !== null && !allNotes.some((note) => note.id === id);

  const leave = useEffectEvent(() => {
    entry.forget();
    leaveBy(CommonActions.goBack());
  });
  useEffect(() => {
    if (!isMissing || !isFocused || id === null) return undefined;
    let isCurrent = true;
    async function look(noteId: number) {
      const stored = await database.getNoteById(noteId);
      if (isCurrent && !stored) leave();
    }
    void look(id);
    return () => {
      isCurrent = false;
    };
  }, [isMissing, isFocused, id]);
}
