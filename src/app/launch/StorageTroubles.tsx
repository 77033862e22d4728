import { useEffect, useEffectEvent } from 'react';
import { subscribeTroubles, type Trouble } from '@/data/store/troubles';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';

/** Says what the storage of this device has refused or lost. */
export function StorageTroubles() {
  const { t } = useSettings().i18n;
  const tell = useEffectEvent((trouble: Trouble) => showTextToast(t(trouble)));
  useEffect(() => subscribeTroubles(tell), []);
  return null;
}
