import { twoDigits } from '../twoDigits';

/** Day key of a time in the device's time zone, such as "2026-03-09". */
export function dayKey(time: Date | number): string {
  const date = typeof time === 'number' ? new Date(time) : time;
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return `${String(year).padStart(4, '0')}-${twoDigits(month)}-${twoDigits(day)}`;
}

/** Tells whether a value is a day key. */
export const isDayKey = (day: unknown): day is string =>
  typeof day === 'string' && /^\d{4}-(0[1-9]|1[0-2])-\d\d$/.test(day);

/** The month of a day, such as "2026-03". */
export const monthKeyOf = (day: string): string => day.slice(0, 'yyyy-mm'.length);
