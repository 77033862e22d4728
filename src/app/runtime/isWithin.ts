/** Whether it was so short a time ago. What lies in the future was long ago: the clock has been set back since. */
export const isWithin = (ms: number, at: number, now = Date.now()): boolean => at <= now && now - at < ms;
