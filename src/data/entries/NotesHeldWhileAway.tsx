import type { ReactNode } from 'react';
import { useHeldWhileHidden } from '@/ui/motion/visible/useHeldWhileHidden';
import { NotesContext, useNotes } from './NotesContext';

/** While away, the screens inside keep the entries they had, and changes don't draw them again. */
export function NotesHeldWhileAway({ away, children }: { away: boolean; children: ReactNode }) {
  const notes = useHeldWhileHidden(useNotes(), !away);
  return <NotesContext value={notes}>{children}</NotesContext>;
}
