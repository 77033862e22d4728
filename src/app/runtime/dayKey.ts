/** The day of a time on this device, such as "2026-03-09". */
export function dayKey(time: Date | number): string {
  const date = new Date(time);
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return `${String(year).padStart(4, '0')}-${twoDigits(month)}-${twoDigits(day)}`;
}

const twoDigits = (part: number) => String(part).padStart(2, '0');
