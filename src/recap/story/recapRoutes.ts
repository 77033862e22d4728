import type { RecapPeriod } from '../calendar/recapCalendar';

export type RecapRoutes = {
  /** `source` tells where the user came from, for analytics. */
  RecapStory: { period: RecapPeriod; key: string; source: string };
};

/** What was open stays to be seen around it. */
export const RECAP_STORY_OPTIONS = {
  headerShown: false,
  presentation: 'transparentModal',
  animation: 'fade',
  animationDuration: 180,
  contentStyle: { backgroundColor: 'transparent' },
} as const;

/** A month opens over its year. */
export const recapStoryId = ({ params }: { params: RecapRoutes['RecapStory'] }): string =>
  `${params.period}:${params.key}`;
