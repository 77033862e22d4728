import { dayKey } from '@/app/runtime/days/dayKey';
import { daysBetween } from '@/app/runtime/days/daysBetween';

/** The day by which the village counts: the one of this device. */
export const villageDay = (date: Date | number = Date.now()): string => dayKey(date);

export function msUntilNextVillageDay(date: Date | number): number {
  const midnight = new Date(date);
  midnight.setHours(24, 0, 0, 0);
  return midnight.getTime() - new Date(date).getTime();
}

/** The day on which two became friends is the first. */
export const friendshipDay = (since: number, now = Date.now()): number =>
  Math.max(1, daysBetween(dayKey(since), dayKey(now)) + 1);
