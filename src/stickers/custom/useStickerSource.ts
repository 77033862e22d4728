import { crash } from '@/platform/crash';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';
import { pickStickerSourceAsync } from './pickStickerSource';

/** Lets the user choose a photo to make a sticker from. Null tells that they chose none. */
export function useStickerSource(onChosen: (sourceUri: string | null) => void) {
  const { t } = useSettings().i18n;
  return () =>
    void pickStickerSourceAsync().then(onChosen, (error: unknown) => {
      console.error('A photo for a sticker could not be opened', error);
      crash.report(error, { tags: { component: 'useStickerSource' } });
      showTextToast(t('failedToPickImage'), { position: 'top' });
    });
}
