import { dayKey } from '@/app/runtime/days/dayKey';
import { noonOf, shiftDay } from '@/app/runtime/days/shiftDay';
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
  const [month, date] = [Number(day.slice(5, 7)), Number(day.slice(8))];
  // Nearly all of them; only the ends of months need the calendar.
  if (month >= 1 && month <= 12 && date >= 1 && date <= 28) return true;
  const noon = noonOf(day);
  return !Number.isNaN(noon.getTime()) && dayKey(noon) === day;
};
