import { useEffect, useEffectEvent } from 'react';
import { useNotes } from '@/data/entries/NotesContext';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';
import { followKeptSaves } from './followKeptSaves';

export function KeptSavesHost() {
  const { isHydrated, addNewNote, updateNote } = useNotes();
  const { t } = useSettings().i18n;
  const onWritten = useEffectEvent(() => showTextToast(t('noteSaved')));
  const onStillWaiting = useEffectEvent(() => showTextToast(t('noteNotSaved')));
  useEffect(
    () =>
      isHydrated ? followKeptSaves({ addNewNote, updateNote }, { onWritten, onStillWaiting }) : undefined,
    [isHydrated, addNewNote, updateNote],
  );
  return null;
}
