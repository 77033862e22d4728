import { mediaStorage } from '@/data/media/mediaStorage';
import { images } from '@/platform/images';
import { longestDocument } from '@/platform/pdf';

const QUALITY = 0.82;

/** How many letters each of so many photos may take, for one document to hold them all beside its words. */
export const photoLetters = (count: number): number => (0.8 * longestDocument) / count;

/** How long their sides may be, reckoned carefully. */
export const photoPixels = (count: number): number => Math.sqrt(2.5 * photoLetters(count));

/** With its longer side of so many pixels at most; never enlarged. */
export async function pictureDataUri(
  uri: string,
  pixels: number,
  format: 'jpeg' | 'png',
): Promise<string | undefined> {
  try {
    const { width, height } = await images.sizeOf(uri);
    const side = height > width ? 'height' : 'width';
    const length = Math.round(Math.min(pixels, Math.max(width, height)));
    const picture = await images.change(uri, [{ resize: { [side]: length } }], { format, quality: QUALITY });
    try {
      return `data:image/${format};base64,${await mediaStorage.readHandedBase64(picture.uri)}`;
    } finally {
      await mediaStorage.discard(picture.uri);
    }
  } catch (error) {
    console.warn('A picture could not be read for printing', error);
    return undefined;
  }
}
