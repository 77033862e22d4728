import { savedImageFormatFor } from '@/data/media/savedImageFormat';
import { images, type Picture } from '@/platform/images';
import { photos } from '@/platform/photos';
import type { PickedPhoto } from './types';

/** A file of the photo that can be read; rejects when the library has none. */
export const resolvePhotoFile = async ({ id, fileUri }: PickedPhoto): Promise<string> =>
  fileUri ?? photos.fileOf(id);

/** A quarter turn, into a file of its own. */
export async function rotatePhotoLeft(fileUri: string): Promise<Picture> {
  const { format } = await savedImageFormatFor(fileUri);
  return images.change(fileUri, [{ rotate: -90 }], { format, quality: 1 });
}

/** The photo after an edit of its file: its size is measured again. */
export function withEditedFile(photo: PickedPhoto, uri: string): PickedPhoto {
  const { width: _width, height: _height, ...kept } = photo;
  return { ...kept, uri, fileUri: uri };
}
