import type { MediaRef } from '@/data/media/MediaRef';

/** One picture of the diary. */
export type AlbumItem = {
  /** The bare name of its file. */
  filename: string;
  uri: string;
  /** The picture itself when it has no thumbnail. */
  thumbUri: string;
  /** Changes when a drawing is redrawn. */
  cacheKey: string;
  /** Has parts to see through. */
  isDrawing: boolean;
  noteId: number;
  noteTitle: string;
  noteCreatedAt: string;
  media: MediaRef;
};
