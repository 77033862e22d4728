import { formatFullDate } from '@/ui/locale/days/dates';

/** The day on which a note was written, such as "Oct 5, 2026"; nothing for a time that is none. */
export function formatNoteDate(createdAt: string, locale: string): string {
  const date = new Date(createdAt);
  return Number.isNaN(date.getTime()) ? '' : formatFullDate(date, locale);
}
