import { useEffect, useEffectEvent } from 'react';
import { entries } from '@/data/entries/entries';
import { useEntries } from '@/data/entries/entriesState';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';
import { followKeptSaves } from './followKeptSaves';

export function KeptSavesHost() {
  const isHydrated = useEntries((diary) => diary.isHydrated);
  const { t } = useSettings().i18n;
  const onWritten = useEffectEvent(() => showTextToast(t('noteSaved')));
  const onStillWaiting = useEffectEvent(() => showTextToast(t('noteNotSaved')));
  useEffect(
    () => (isHydrated ? followKeptSaves(entries, { onWritten, onStillWaiting }) : undefined),
    [isHydrated],
  );
  return null;
}
