import { encodeNoteText } from '@/data/body/noteText';
import type { NoteEdit } from '@/data/db/types';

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

/** An entry whole, as a new row needs it. */
export type EntryWrite = NoteEdit;

/** What a row that is there gets: the rest may have been changed by somebody else. */
export const onlyChanged = (write: EntryWrite, changed: readonly (keyof EntryWrite)[]): Partial<EntryWrite> =>
  Object.fromEntries(changed.map((field) => [field, write[field]]));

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

export const isNoteDirty = (saved: SavedFields, current: SavedFields, defaults: FieldDefaults): boolean =>
  changedFields(saved, current, defaults).length > 0;

export function changedFields(
  saved: SavedFields,
  current: SavedFields,
  defaults: FieldDefaults,
): (keyof SavedFields)[] {
  const [before, now] = [comparable(saved, defaults), comparable(current, defaults)];
  return COMPARED.filter((field) => before[field] !== now[field]);
}

const COMPARED = [
  'title',
  'body',
  'moodId',
  'createdAt',
  'isPinned',
  'groupId',
  'backgroundId',
  'fontColor',
] as const satisfies (keyof SavedFields)[];

const comparable = (fields: SavedFields, defaults: FieldDefaults) => ({
  title: fields.title ?? '',
  body: fields.body,
  moodId: fields.moodId ?? 0,
  createdAt: fields.createdAt,
  isPinned: Boolean(fields.isPinned),
  groupId: normalizeGroupId(fields.groupId, defaults.groupId),
  backgroundId: normalizeBackgroundId(fields.backgroundId, defaults.backgroundId),
  fontColor: fields.fontColor ?? null,
});
