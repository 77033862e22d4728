import { useEffect, useEffectEvent } from 'react';
import { ENTRY_IMAGE_LIMIT } from '@/data/body/noteMedia';
import { countNoteMedia } from '@/editor/chrome/entryImages';
import { tellFailure } from '@/editor/screen/entryToasts';
import type { OpenEntry } from '@/editor/screen/OpenEntry';
import { crash } from '@/platform/crash';
import { photos, type Drop } from '@/platform/photos';
import { useScreenFocused } from '@/ui/motion/useScreenFocused';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';
import { insertInTextPhotos } from './photos/insertInTextPhotos';
import { saveNotePhotos } from './photos/saveNotePhotos';

const PICKED_QUALITY = 0.2;

const report = (error: unknown, name: string) => {
  console.error('A photo was not added', error);
  crash.report(error, { tags: { component: 'EditNote', function: name } });
};

/** Photos that go into the text of the open entry. */
export function useInTextPhotos(entry: OpenEntry) {
  const { t } = useSettings().i18n;
  const freePlaces = () => Math.max(0, ENTRY_IMAGE_LIMIT - countNoteMedia(entry.fields.get().body).total);
  const tellFull = () => showTextToast(t('imageLimitReached'), { position: 'top' });

  /** Several that come together stand side by side. */
  async function store(uris: readonly string[], source: string) {
    const saved = await saveNotePhotos(uris, (error) => report(error, `${source}_processAsset`));
    const { firstLineTitle } = entry.fields.get();
    insertInTextPhotos(entry.page(), saved.photos, { group: true, firstLineTitle: firstLineTitle === true });
    if (saved.photos.length === 0) tellFailure(t('error'), t('failedToPickImage'));
    else if (saved.failedCount > 0) tellFailure(t('error'), t('someImagesFailedToAdd'));
  }

  const takeDrop = useEffectEvent(async ({ photos: dropped, others, release }: Drop) => {
    if (others > 0 || dropped.length === 0)
      showTextToast(t('journalPhotos.dropOnlyPhotos'), { position: 'top' });
    const limit = freePlaces();
    if (dropped.length > limit) tellFull();
    const uris = dropped.slice(0, limit).map(({ uri }) => uri);
    if (uris.length > 0) await entry.adding(store(uris, 'photoDrop'));
    release();
  });
  const isFocused = useScreenFocused();
  useEffect(() => (isFocused ? photos.onDropped((drop) => void takeDrop(drop)) : undefined), [isFocused]);

  return {
    async pick() {
      const limit = freePlaces();
      if (limit === 0) return tellFull();
      try {
        const picked = await photos.pick({ limit, quality: PICKED_QUALITY });
        if (!picked?.length) return;
        if (picked.length > limit) tellFull();
        await entry.adding(
          store(
            picked.slice(0, limit).map(({ uri }) => uri),
            'pickImagesAsync',
          ),
        );
      } catch (error) {
        report(error, 'openImagePicker');
        tellFailure(t('error'), t('failedToPickImage'));
      }
    },
  };
}
