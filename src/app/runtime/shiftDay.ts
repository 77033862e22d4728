import { dayKey } from './dayKey';

const MONTH_LENGTH = 'yyyy-mm-'.length;

/** Noon, which every day has, whatever its clocks do. */
export const noonOf = (day: string): Date => new Date(`${day}T12:00:00`);

/** Every month has them: "00" to "28". */
const DATES = Array.from({ length: 29 }, (_, date) => String(date).padStart(2, '0'));

export function shiftDay(day: string, by: number): string {
  const within = Number(day.slice(MONTH_LENGTH)) + by;
  const known = within > 0 ? DATES[within] : undefined;
  if (known) return day.slice(0, MONTH_LENGTH) + known;
  const date = noonOf(day);
  date.setDate(date.getDate() + by);
  return dayKey(date);
}
