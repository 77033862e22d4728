import { pageItemFileUri, pageItemMediaRef } from '@/data/media/mediaRefs';
import { useSyncedMediaUri } from '@/data/media/useSyncedMediaUri';

/** Where a page item's file can be shown from. */
export const usePageItemFileUri = (file: string): string =>
  useSyncedMediaUri(pageItemMediaRef(file).name, pageItemFileUri(file));
