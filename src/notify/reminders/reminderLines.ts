import { DAY_MS } from '@/app/runtime/days/daysBetween';
import type { ClockTime } from '@/ui/locale/days/dates';

/** The length of a complete list, in which some lines speak of the evening. */
const DAILY_REMINDER_POOL_SIZE = 14;
const EVENING_ONLY_LINE_INDEXES: readonly number[] = [0, 4, 12];
const EVENING_LINES_FROM_HOUR = 15;

/** The lines that suit the time of day. */
export function dailyReminderPool(messages: readonly string[], { hour }: ClockTime): readonly string[] {
  if (hour >= EVENING_LINES_FROM_HOUR || messages.length !== DAILY_REMINDER_POOL_SIZE) return messages;
  return messages.filter((_, at) => !EVENING_ONLY_LINE_INDEXES.includes(at));
}

/** Each day has its line, however often the reminders are scheduled anew; "" without lines. */
export function dailyReminderLine(messages: readonly string[], time: ClockTime, fireTime: number): string {
  const pool = dailyReminderPool(messages, time);
  return pool[Math.floor(fireTime / DAY_MS) % pool.length] ?? '';
}
