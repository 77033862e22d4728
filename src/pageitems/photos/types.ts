import type { PhotoGridId } from '@/data/items/photos/frames/photoGrids';
import type { FrameId } from './frames/frameIds';

export type { PagePhotoContent } from '@/data/items/photos/pagePhoto';

/** A photo on its way into an entry. */
export type PickedPhoto = {
  /** Tells it from the others; a library photo has the library's own. */
  id: string;
  /** For an image view. */
  uri: string;
  /** A file that can be read; library photos get theirs when they need one. */
  fileUri?: string;
  /** In pixels. */
  width?: number;
  height?: number;
  /** In milliseconds since 1970. */
  takenAt?: number;
};

/** Where photos go: into the text, onto the page, or onto it without their background. */
export type PhotoPlacement = 'inText' | 'onPage' | 'cutout';

/** Another number in `at` tells one handing from the next. */
export type HandedPhotos = { photos: readonly PickedPhoto[]; at: number };

/** A cut-out that isn't on the page yet; its size is in pixels. */
export type CutoutDraft = { uri: string; width: number; height: number; time: number };

export type CutoutSource = 'add_menu' | 'my_stickers';

export type FrameSheetTile = { kind: 'frame'; frame: FrameId } | { kind: 'grid'; grid: PhotoGridId };

export type CropMode = 'free' | '1:1';
