import type { WindowRect } from '@/ui/views/measureInWindowAll';
import type { LibraryVolume } from '../library/libraryVolumes';

/** A book on its shelf, with the picture on its cover and where it stands on the screen. */
export type ShelvedBook = { volume: LibraryVolume; room: string | null; place: WindowRect };

export type RecapBookRoutes = {
  /**
   * A month ("2026-11") or a year ("2026") as a book, which comes out of the shelf where it stands on one. `source` tells
   * where the user came from, for analytics.
   */
  RecapBook: {
    period: 'month' | 'year';
    key: string;
    source: 'recap_month' | 'recap_year' | 'library_book';
    shelved?: ShelvedBook;
  };
};

/** The shelf stays in view while a book comes out of it. */
export const RECAP_BOOK_OPTIONS = {
  presentation: 'transparentModal',
  animation: 'fade',
  animationDuration: 180,
  contentStyle: { backgroundColor: 'transparent' },
} as const;
