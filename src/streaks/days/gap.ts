import { dayKey } from '@/app/runtime/dayKey';
import { noonOf, shiftDay } from '@/app/runtime/shiftDay';
import { isText } from '@/data/store/json';

/** Days without writing, the first and the last of them. */
export type StreakGap = { start: string; end: string };

/** A day as text, such as "2026-03-09". */
export const isStreakSaveDay = (value: unknown): value is string =>
  isText(value) && /^\d{4}-\d{2}-\d{2}$/.test(value) && isDayOfCalendar(value);

/** All days of a gap, in order. */
export function streakGapDays({ start, end }: StreakGap): string[] {
  const days: string[] = [];
  if (!isStreakSaveDay(start) || !isStreakSaveDay(end)) return days;
  for (let day = start; day <= end; day = shiftDay(day, 1)) days.push(day);
  return days;
}

const isDayOfCalendar = (day: string) => {
  const noon = noonOf(day);
  return !Number.isNaN(noon.getTime()) && dayKey(noon) === day;
};
