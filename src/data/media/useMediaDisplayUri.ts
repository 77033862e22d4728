import { useSyncedMediaUri } from '@/sync/media/useSyncedMediaUri';
import type { MediaArea } from './MediaRef';
import { mediaStorage } from './mediaStorage';

export const useMediaDisplayUri = (area: MediaArea, name: string | null | undefined): string | null =>
  useSyncedMediaUri(name ?? '', name ? mediaStorage.locate({ area, name }) : null);
