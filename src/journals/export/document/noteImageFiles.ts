import { mediaStorage } from '@/data/media/mediaStorage';
import { share } from '@/platform/share';
import { sanitizeFilename } from './sanitizeFilename';

export const toFileUri = (path: string): string =>
  /^[a-z][a-z0-9+.-]*:/i.test(path) ? path : `file://${encodeURI(path)}`;

/** Gives captured pictures a readable name in the cache, in their order. */
export function persistCapturedNoteImages(captured: readonly string[], title: string): Promise<string[]> {
  const name = sanitizeFilename(title);
  return Promise.all(
    captured.map(async (file, at) => {
      const source = toFileUri(file);
      const number = captured.length > 1 ? `-${at + 1}` : '';
      const uri = await mediaStorage.put('cache', `${name}${number}.png`, { fromUri: source });
      await mediaStorage.discard(source);
      return uri;
    }),
  );
}

/** The files are gone afterwards, shared or not. */
export async function shareNoteImages(uris: readonly string[]): Promise<void> {
  if (uris.length === 0) return;
  try {
    await share.files([...uris], { type: 'image/png', appleType: 'public.png' });
  } finally {
    await Promise.all(uris.map((uri) => mediaStorage.discard(uri)));
  }
}
