/** Whether `at` is less than `ms` ago. False if it is in the future, since the clock must have been set back. */
export const isWithinLast = (ms: number, at: number, now = Date.now()): boolean => at <= now && now - at < ms;
