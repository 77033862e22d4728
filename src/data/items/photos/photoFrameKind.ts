import { photoFrameLayout } from './frames/photoFrame';
import type { PageItemKindSpec } from '../types';

/** An empty frame waits for its photo: it isn't printed. */
export const PHOTO_FRAME_KIND: PageItemKindSpec = {
  size: (item) => photoFrameLayout(item).size,
  files: () => [],
  forExport: () => null,
};
