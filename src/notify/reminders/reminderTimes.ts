import { dayKey } from '@/app/runtime/days/dayKey';
import type { ClockTime } from '@/ui/locale/days/dates';
import { DEFAULT_DAILY_REMINDER_TIME } from './clockTime';

/** Today is one of them. */
export const DAYS_AHEAD = 5;

/** When the coming days' reminders are due; today's only while it lies ahead and nothing is written. */
export function resolveDailyReminderFireTimes(
  now: number,
  lastEntryDay: string | null,
  count: number = DAYS_AHEAD,
  { hour, minute }: ClockTime = DEFAULT_DAILY_REMINDER_TIME,
): number[] {
  const today = new Date(now);
  const hasWritten = lastEntryDay === dayKey(today);
  return Array.from({ length: count }, (_, day) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + day, hour, minute).getTime(),
  ).filter((time, day) => time > now && !(day === 0 && hasWritten));
}
