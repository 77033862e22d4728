import { dayKey } from './dayKey';

export function daysOfMonth(year: number, monthIndex: number): string[] {
  const count = new Date(year, monthIndex + 1, 0).getDate();
  return Array.from({ length: count }, (_, at) => dayKey(new Date(year, monthIndex, at + 1, 12)));
}
