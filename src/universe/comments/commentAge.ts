import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import { getDateFnsLocale } from '@/ui/locale/language/loadLanguage';

const MINUTE_MS = 60_000;

/**
 * Returns how long ago a comment was written, such as “10 minutes ago”. `formatDistance` isn't used, since it compares
 * local times: when the clocks are set back, it returns “-40 minutes ago”.
 */
export const commentAge = (createdAt: string, language: string, now: number): string =>
  formatDistanceStrict(Math.min(Date.parse(createdAt) || now, now - MINUTE_MS), now, {
    addSuffix: true,
    locale: getDateFnsLocale(language),
  });
