import { isBlankNote } from '@/data/body/isBlankNote';
import { entryKeyOf } from '@/data/entries/entryKey';

type SavedEntry = {
  isNew: boolean;
  /** Its title came with it and is no content of its own. */
  isContinuation: boolean;
  title: string;
  body: string;
  /** The stored record of page items. */
  stickers: string | null;
  uniqueId: string | null;
  id: number | null;
};

/** Under which key a saved entry may earn its writing reward; none for an old or an empty one. */
export function journalEntryKey(entry: SavedEntry): string | null {
  const { isNew, isContinuation, title, body, stickers, uniqueId, id } = entry;
  const content = { title: isContinuation ? null : title, body, image_path: stickers };
  return isNew && !isBlankNote(content) ? entryKeyOf(uniqueId ?? id ?? '') : null;
}
