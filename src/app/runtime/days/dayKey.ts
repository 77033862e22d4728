import { twoDigits } from '../twoDigits';

/** The day of a time on this device, such as "2026-03-09". */
export function dayKey(time: Date | number): string {
  const date = new Date(time);
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return `${String(year).padStart(4, '0')}-${twoDigits(month)}-${twoDigits(day)}`;
}

/** Whether a stored text is one. */
export const isDayKey = (day: unknown): day is string =>
  typeof day === 'string' && /^\d{4}-(0[1-9]|1[0-2])-\d\d$/.test(day);

/** The month of a day, such as "2026-03". */
export const monthKeyOf = (day: string): string => day.slice(0, 'yyyy-mm'.length);
