import { useEffect, useEffectEvent } from 'react';
import { photos } from '@/platform/photos';
import { useSettings } from '@/ui/locale/SettingsContext';
import { hideToast } from '@/ui/toast/showToast';
import { showTextToast } from '@/ui/toast/showTextToast';

const MAX_VISIBLE_MS = 60_000;

/** Informs the user when photos take a while to open, and then lists the files that can't be read. */
export function PhotosOpeningHost() {
  const { t } = useSettings().i18n;
  const showProgress = useEffectEvent(async (unreadable: Promise<string[]>) => {
    showTextToast(t('journalPhotos.opening'), { position: 'top', visibilityTime: MAX_VISIBLE_MS });
    const names = await unreadable;
    hideToast();
    if (names.length > 0)
      showTextToast(t('journalPhotos.unreadable', { names: names.join(', ') }), { position: 'top' });
  });
  useEffect(() => photos.onSlowOpening((unreadable) => void showProgress(unreadable)), []);
  return null;
}
