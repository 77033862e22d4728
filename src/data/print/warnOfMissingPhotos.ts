import { pageItemFileUri } from '@/base/media/mediaRefs';
import { images } from '@/platform/images';
import type { I18n } from '@/ui/locale/i18n';
import { showTextToast, type TextToastOptions } from '@/ui/toast/showTextToast';

/** Tells the user if any of these photos can't be read, since the export doesn't contain it. */
export async function warnOfMissingPhotos(
  paths: readonly string[],
  { t }: I18n,
  toast?: TextToastOptions,
): Promise<void> {
  for (const path of new Set(paths)) {
    const size = await images.sizeOf(pageItemFileUri(path)).catch(() => null);
    if (!size) return showTextToast(t('exportLacksPhotos'), toast);
  }
}
