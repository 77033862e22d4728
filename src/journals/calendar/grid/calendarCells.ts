import type { AlbumItem } from '@/journals/album/AlbumItem';
import type { MoodWord } from '@/moods/words/moodWords';
import type { StickerRecord } from '@/stickers/catalog/findStickerFromId';

/** Another nonce plays it again. */
export type StarMotion = { day: string; kind: 'pop' | 'fade'; nonce: number };

/** What a day of the calendar has to show. */
export type CellRecord = {
  day: string;
  noteCount: number;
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
