import { dayKey, isDayKey } from '@/app/runtime/days/dayKey';

/**
 * The day on which something was made, wherever that was. Older rows remember only the time: their day is that of this
 * device. Null for an unreadable one.
 */
export function dayMade(localDate: unknown, createdAt: string | null): string | null {
  if (isDayKey(localDate)) return localDate;
  const time = Date.parse(createdAt ?? '');
  return Number.isNaN(time) ? null : dayKey(time);
}
