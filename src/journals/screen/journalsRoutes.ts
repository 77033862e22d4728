import type { StreakRoutes } from '@/streaks/streakRoutes';

/** The screens of the journals tab, and what they can be given. */
export type JournalsRoutes = StreakRoutes & {
  NotesList: { openDrawer?: boolean; openCalendar?: boolean } | undefined;
  FoldersPage: undefined;
  ReorderNotebook: undefined;
  EditDefaultGroup: undefined;
  Album: undefined;
  CalendarYear: undefined;
};
