import { mediaStorage } from '@/data/media/mediaStorage';
import { savedImageFormatFor } from '@/data/media/savedImageFormat';
import { images } from '@/platform/images';
import { photos } from '@/platform/photos';

/** Lets the user choose a photo to make a sticker from: a file of its own, or null. */
export async function pickStickerSourceAsync(): Promise<string | null> {
  const [picked] = (await photos.pick({ limit: 1, quality: 1 })) ?? [];
  if (!picked) return null;
  try {
    const { format } = await savedImageFormatFor(picked.uri);
    const { uri } = await images.change(picked.uri, [], { format, quality: 1 });
    return uri;
  } finally {
    void mediaStorage.discard(picked.uri);
  }
}
