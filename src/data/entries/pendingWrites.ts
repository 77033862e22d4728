import type { NoteRow, NoteUpdate } from '@/data/db/types';

/** What a write changes in the entry's row. */
type Overlay = Partial<NoteRow>;

/** The writes of one entry that may not have reached the database yet. */
export type PendingWrites = {
  /** The row as last read; none for an entry that isn't listed yet. */
  stored: NoteRow | undefined;
  asked: Overlay | null;
  landed: Overlay | null;
  /** Writes asked and not settled. */
  open: number;
  /** Of the newest write asked. */
  seq: number;
  /** Whether the newest write failed. */
  failed: boolean;
};

export const noWrites = (stored: NoteRow | undefined): PendingWrites => ({
  stored,
  asked: null,
  landed: null,
  open: 0,
  seq: 0,
  failed: false,
});

export const overlayOf = (update: NoteUpdate): Overlay => ({
  title: update.title,
  body: update.body,
  mood_id: update.moodId,
  created_at: update.createdAt,
  is_pinned: update.isPinned ? 1 : 0,
  group_id: update.groupId,
  image_path: update.customStickerString,
  background: update.noteBackgroundId,
  font_color: update.fontColor,
});

/** The stored row as the writes on their way will leave it. */
export const askedNote = (stored: NoteRow, { asked, landed, failed }: PendingWrites): NoteRow => {
  const overlay = asked && (failed ? landed : asked);
  return overlay ? { ...stored, ...overlay } : stored;
};
