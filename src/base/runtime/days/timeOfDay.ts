export type TimeOfDay = 'morning' | 'afternoon' | 'evening' | 'night';

/** The local hour at which each time of day begins. */
const GREETING_HOURS: Readonly<Record<TimeOfDay, number>> = {
  morning: 5,
  afternoon: 12,
  evening: 18,
  night: 22,
};

export function getTimeOfDay(date: Date): TimeOfDay {
  const hour = date.getHours();
  if (hour < GREETING_HOURS.morning || hour >= GREETING_HOURS.night) return 'night';
  if (hour < GREETING_HOURS.afternoon) return 'morning';
  return hour < GREETING_HOURS.evening ? 'afternoon' : 'evening';
}
