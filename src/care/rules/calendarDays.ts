const DAY_MS = 86_400_000;

const dayOf = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());

/** From one local day to another, however long those days were. */
export const calendarDays = (from: Date, to: Date): number => Math.round((dayOf(to) - dayOf(from)) / DAY_MS);

/** Both days count; the first one is day 1. */
export const daysTogether = (start: Date | null, today: Date): number =>
  start === null ? 1 : Math.max(1, calendarDays(start, today) + 1);
