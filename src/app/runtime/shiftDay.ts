import { dayKey } from './dayKey';

/** Noon, which every day has, whatever its clocks do. */
export const noonOf = (day: string): Date => new Date(`${day}T12:00:00`);

export function shiftDay(day: string, by: number): string {
  const date = noonOf(day);
  date.setDate(date.getDate() + by);
  return dayKey(date);
}
