import type { NoteGroupRow } from '@/data/db/types';

/** A placeholder for “all entries”, wherever the user can choose a folder. */
export const ALL_NOTE_GROUP_OBJ: NoteGroupRow = {
  id: 0,
  name: null,
  group_color: null,
  created_at: null,
  sticker_id: null,
  sticker_photo: null,
  group_order: null,
  description: null,
  favorite: null,
  image_path: null,
  unique_id: null,
  updated_at: null,
  deleted_at: null,
  dirty: 0,
  server_version: null,
};
