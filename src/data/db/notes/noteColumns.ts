import type { ColumnValues } from '../sql';
import type { NoteFields, NoteUpdate } from '../types';

/** What both a new entry and an edit write, but for the folder. */
export const editedColumns = (fields: Omit<NoteFields, 'id'> | NoteUpdate): ColumnValues => ({
  title: fields.title ?? null,
  body: fields.body ?? null,
  mood_id: fields.moodId ?? null,
  created_at: fields.createdAt ?? null,
  is_pinned: fields.isPinned ? 1 : 0,
  image_path: fields.customStickerString ?? null,
  background: fields.noteBackgroundId ?? null,
  font_color: fields.fontColor ?? null,
});

/** What only a new entry writes. */
export const firstColumns = (fields: NoteFields): ColumnValues => ({
  mood_word: fields.moodWord || null,
  mood_bucket: fields.moodBucket || null,
  continues_from: fields.continuesFrom || null,
  prompt_id: fields.promptId || null,
  prompt_text: fields.promptText || null,
});
