import { shiftDay } from './shiftDay';

/** A clock that shows an earlier day is behind: the app wasn't there yet. */
const FIRST_DAY = '2026-10-01';
/** Time zones and late nights account for so many days. */
const DAYS_AHEAD = 2;

/** Tells whether a stored day lies so far ahead that only a wrong clock can have written it. */
export const isFromClockAhead = (day: string, today: string): boolean =>
  today >= FIRST_DAY && day > shiftDay(today, DAYS_AHEAD);
