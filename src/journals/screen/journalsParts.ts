import { lazyScreen } from '@/app/screen/loading/lazyScreen';
import { StickerJar } from '@/stickers/jar/row/StickerJar';
import { AlbumButton, FoldersButton, SearchButton } from './headerButtons';
import type { JournalsPart, JournalsScreen } from './JournalsScreen';
import type { JournalsTab } from './journalsTabs';

/** What stands on the journals page around the entries: one line a part, which draws nothing while it has nothing to offer. */
export const JOURNALS_PARTS = {
  /** At the header's end: `HeaderButton`. */
  header: [FoldersButton, AlbumButton, SearchButton],
  /** Above the entries of all folders. */
  cards: [StickerJar],
} satisfies Record<string, JournalsPart[]>;

/** What the tabs beside the entries show: one line a tab. */
export const TAB_PAGES: Partial<Record<JournalsTab, JournalsPart>> = {
  calendar: lazyScreen<JournalsScreen>(
    async () => (await import('@/journals/calendar/page/CalendarPage')).CalendarPage,
  ),
};
