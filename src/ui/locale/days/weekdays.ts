import { locale as device } from '@/platform/locale';
import type { Locale } from '../language/loadLanguage';

/** The device's first day of the week, 0 for Sunday; the language's own where the device doesn't tell. */
export function getFirstWeekday(locale?: Locale): number {
  try {
    const first = device.firstWeekday();
    if (first) return first - 1;
  } catch {
    // The language answers.
  }
  return locale?.options?.weekStartsOn ?? 0;
}

export const weekdayColumns = (weekStartsOn: number): number[] =>
  Array.from({ length: 7 }, (_, column) => (weekStartsOn + column) % 7);

/** The empty cells before a month's first day. */
export const leadingBlanks = (firstDay: number, weekStartsOn: number): number =>
  (firstDay - weekStartsOn + 7) % 7;
