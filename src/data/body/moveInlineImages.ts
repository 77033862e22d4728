import { mediaStorage } from '@/data/media/mediaStorage';
import { randomUUID } from '@/platform/random';
import { findInlineImages, type InlineImage, rewriteInlineImageTag } from './inlineImages';

/** Stores the photos that stand in a body itself as files; one that can't be stored stays as it is. */
export async function moveInlineImages(
  body: string,
): Promise<{ body: string; moved: number; failed: number }> {
  const result = { body, moved: 0, failed: 0 };
  for (const image of findInlineImages(body)) {
    const tag = await storedTag(image);
    if (tag === null) {
      result.failed += 1;
    } else {
      result.body = result.body.replace(image.tag, () => tag);
      result.moved += 1;
    }
  }
  return result;
}

/** The tag that names the image's file, once that is stored; null when it can't be. */
async function storedTag({ tag, base64, filename }: InlineImage): Promise<string | null> {
  try {
    const name = filename && mediaStorage.locate({ area: 'entry', name: filename }) ? filename : randomUUID();
    const file = { area: 'entry', name } as const;
    const uri = (await mediaStorage.size(file))
      ? mediaStorage.locate(file)
      : await mediaStorage.put('entry', name, { base64 });
    return (await mediaStorage.size(file)) ? rewriteInlineImageTag(tag, name, uri) : null;
  } catch {
    return null;
  }
}
