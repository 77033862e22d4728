import type { NoteRow } from '@/data/db/types';
import { getNoteImageRefs } from '@/data/body/noteMedia';
import { pageItemListImagesInRecord } from '@/data/items/pageItemsInRecord';
import { mediaStorage } from '@/data/media/mediaStorage';

export type NoteThumbSource = {
  uri: string | null;
  filename: string;
  cacheKey: string;
  /** Shown whole instead of filling the tile. */
  contain: boolean;
};

/** The pictures of an entry: those in its text, then those on its page. */
export function thumbsOf({ body, image_path }: Pick<NoteRow, 'body' | 'image_path'>): NoteThumbSource[] {
  const inText = getNoteImageRefs(body).map(({ uri, filename, cacheKey, isDrawing }) => ({
    uri,
    filename,
    cacheKey,
    contain: isDrawing,
  }));
  const onPage = pageItemListImagesInRecord(image_path).map(({ stored, transparent }) => {
    const filename = stored.slice(stored.lastIndexOf('/') + 1);
    const uri = mediaStorage.locate({ area: 'entry', name: filename });
    return { uri, filename, cacheKey: filename, contain: transparent };
  });
  return [...inText, ...onPage];
}
