import type { PagePhotoContent } from '@/data/items/photos/pagePhoto';
import type { PhotoGridId } from '@/data/items/photos/frames/photoGrids';
import type { FrameId } from './frames/frameIds';

export type { PagePhotoContent };

/** Frame and caption of photos that were given some, by the photos' ids. */
export type PagePhotoContents = Readonly<Record<string, PagePhotoContent>>;

/** A photo that the user has picked for an entry. */
export type PickedPhoto = {
  /** Unique id; for library photos the library's own. */
  id: string;
  /** Address for image views. */
  uri: string;
  /** Address of a readable file. Library photos only get one when it is needed. */
  fileUri?: string;
  /** Size in pixels. */
  width?: number;
  height?: number;
  /** Time of the photo in milliseconds since 1970. */
  takenAt?: number;
};

/** Where photos go: into the text, onto the page, or onto it without their background. */
export type PhotoPlacement = 'inText' | 'onPage' | 'cutout';

/** Photos handed to the editor. `at` differs each time, so that the same photos can be handed over twice. */
export type HandedPhotos = { photos: readonly PickedPhoto[]; at: number };

/** A cut-out that isn't on the page yet; its size is in pixels. */
export type CutoutDraft = { uri: string; width: number; height: number; time: number };

export type CutoutSource = 'add_menu' | 'my_stickers';

export type FrameSheetTile = { kind: 'frame'; frame: FrameId } | { kind: 'grid'; grid: PhotoGridId };

export type CropMode = 'free' | '1:1';
