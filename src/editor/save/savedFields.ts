import { encodeNoteText } from '@/data/body/noteText';
import type { NoteUpdate } from '@/data/db/types';

/** An entry's fields as last written, or as opened. */
export type SavedFields = {
  /** The stored form. */
  body: string;
  moodId: number | null;
  createdAt: string | null;
  title: string | null;
  groupId: number | null;
  backgroundId: string | number | null;
  fontColor: string | null;
  isPinned: boolean | number | null;
};

/** What stands for an entry's own folder and background when it has none. */
export type FieldDefaults = { groupId: number | null; backgroundId: string | number | null };

/** The row's number is added by whoever writes: a new entry has none yet. */
export type EntryWrite = Omit<NoteUpdate, 'id'>;

export const normalizeGroupId = (id: number | null | undefined, fallback: number | null): number | null =>
  id || fallback;

export const normalizeBackgroundId = (
  id: string | number | null | undefined,
  fallback: string | number | null,
): string | null => {
  const own = id ?? fallback;
  return own === null ? null : String(own);
};

export const savedFieldsFromWrite = (write: EntryWrite): SavedFields => ({
  body: write.body ?? '',
  moodId: write.moodId,
  createdAt: write.createdAt,
  title: write.title,
  groupId: write.groupId,
  backgroundId: write.noteBackgroundId,
  fontColor: write.fontColor,
  isPinned: write.isPinned,
});

/** A body whose page shows nothing else than the saved one keeps its stored text to the letter. */
export const storedBodyOf = (pageBody: string, saved: { page: string; stored: string }): string =>
  pageBody === saved.page || pageBody === saved.stored ? saved.stored : encodeNoteText(pageBody);

export function isNoteDirty(saved: SavedFields, current: SavedFields, defaults: FieldDefaults): boolean {
  const group = (fields: SavedFields) => normalizeGroupId(fields.groupId, defaults.groupId);
  const background = (fields: SavedFields) =>
    normalizeBackgroundId(fields.backgroundId, defaults.backgroundId);
  return (
    saved.body !== current.body ||
    (saved.moodId ?? 0) !== (current.moodId ?? 0) ||
    saved.createdAt !== current.createdAt ||
    (saved.title ?? '') !== (current.title ?? '') ||
    group(saved) !== group(current) ||
    background(saved) !== background(current) ||
    (saved.fontColor ?? null) !== (current.fontColor ?? null) ||
    Boolean(saved.isPinned) !== Boolean(current.isPinned)
  );
}
