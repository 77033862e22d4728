import { useEffect, useEffectEvent } from 'react';
import { useNotes } from '@/data/entries/NotesContext';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';
import { followKeptSaves } from './followKeptSaves';

export function KeptSavesHost() {
  const { isHydrated, addNewNote, updateNote } = useNotes();
  const { t } = useSettings().i18n;
  const tell = useEffectEvent(() => showTextToast(t('noteSaved')));
  useEffect(
    () => (isHydrated ? followKeptSaves({ addNewNote, updateNote }, tell) : undefined),
    [isHydrated, addNewNote, updateNote],
  );
  return null;
}
