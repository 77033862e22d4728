import type { NoteGroupFields, NoteGroupRow } from '@/data/db/types';

/** A folder as its write takes it. */
export const noteGroupFields = (folder: NoteGroupRow): NoteGroupFields & { id: number } => ({
  id: folder.id,
  name: folder.name,
  groupColor: folder.group_color,
  createdAt: folder.created_at ?? '',
  stickerId: folder.sticker_id,
  stickerPhoto: folder.sticker_photo ?? null,
  groupOrder: folder.group_order,
  description: folder.description,
});
