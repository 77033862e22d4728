import type { NoteRow } from '@/data/db/types';
import type { AlbumItem } from '@/journals/album/AlbumItem';
import type { StarMotion } from '@/moods/lookforward/LookForwardStar';
import type { MoodWord } from '@/moods/words/moodWords';
import type { StickerRecord } from '@/stickers/catalog/findStickerFromId';

/** What a day of the calendar has to show. */
export type CellRecord = {
  day: string;
  entries: readonly NoteRow[];
  thanksCount: number;
  cover?: StickerRecord;
  mood?: MoodWord;
  hasPhoto: boolean;
  /** Absent while its file isn't on the device. */
  photo?: AlbumItem;
  /** Something to look forward to stands on this day. */
  star: boolean;
  starMotion?: StarMotion;
};
