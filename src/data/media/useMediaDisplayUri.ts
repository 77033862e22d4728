import type { MediaArea } from './MediaRef';
import { mediaStorage } from './mediaStorage';

export const useMediaDisplayUri = (area: MediaArea, name: string | null | undefined): string | null =>
  name ? mediaStorage.locate({ area, name }) : null;
