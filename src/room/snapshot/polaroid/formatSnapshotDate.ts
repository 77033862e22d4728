import { formatFullDate } from '@/ui/locale/days/dates';

/** Nothing for a date that can't be read: one damaged picture must not take the others along. */
export function formatSnapshotDate(createdAt: string, locale: string): string {
  const date = new Date(createdAt);
  if (Number.isNaN(date.getTime())) return '';
  try {
    return new Intl.DateTimeFormat(locale, { dateStyle: 'long' }).format(date);
  } catch {
    return formatFullDate(date, locale);
  }
}
