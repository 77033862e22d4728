import type { ClockTime } from '@/ui/locale/days/dates';

const DAILY_REMINDER_PRESETS = {
  morning: { hour: 8, minute: 0 },
  lunch: { hour: 12, minute: 30 },
  evening: { hour: 21, minute: 0 },
} satisfies Record<string, ClockTime>;

/** Returns the name of the preset with this time, or "custom", for analytics. */
export function dailyReminderTimeKind({ hour, minute }: ClockTime): string {
  const presets = Object.entries(DAILY_REMINDER_PRESETS);
  return presets.find(([, preset]) => preset.hour === hour && preset.minute === minute)?.[0] ?? 'custom';
}
