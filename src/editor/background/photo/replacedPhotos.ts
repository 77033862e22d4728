import type { PageItemRecord } from '@/data/items/types';
import { pageBackgroundFiles } from '@/data/items/pageBackgroundFiles';
import { deletePageBackgroundFile } from './pageBackgroundFile';

/** Photos that their entries show no more, and the entries. Their files stay until that is stored. */
const replaced = new Map<string, string | null>();

export const photoReplaced = (file: string, entryId: string | null): void => void replaced.set(file, entryId);

/** After a write: `written` is what was stored, `shown` what the page holds by now. */
export async function deleteReplacedPhotos(
  entryId: string | null,
  { written, shown }: { written: PageItemRecord; shown: PageItemRecord },
): Promise<void> {
  const used = [written, shown].flatMap((items) => Object.values(items).flatMap(pageBackgroundFiles));
  for (const [file, owner] of replaced) {
    if (owner !== entryId || used.includes(file)) continue;
    replaced.delete(file);
    await deletePageBackgroundFile(file, entryId);
  }
}
