import { useEffect, useEffectEvent } from 'react';
import { subscribeFailedWrites } from '@/data/store/failedWrites';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';

/** A setting that isn't stored holds until the app closes: its user hears of it. */
export function FailedWrites() {
  const { t } = useSettings().i18n;
  const tell = useEffectEvent(() => showTextToast(t('notStored')));
  useEffect(() => subscribeFailedWrites(tell), []);
  return null;
}
