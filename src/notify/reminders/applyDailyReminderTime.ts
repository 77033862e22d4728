import { setDailyReminderTimeProperty } from '@/app/analytics/userProperties';
import { reminderRecords } from '@/notify/reminders/reminderRecords';
import type { ClockTime } from '@/ui/locale/days/dates';
import { dailyReminderTimeKind } from './dailyReminderTimeKind';

/** Stores the time and schedules the reminders anew. */
export async function applyDailyReminderTime(time: ClockTime): Promise<void> {
  await reminderRecords.setDailyReminderTimeAsync(time);
  setDailyReminderTimeProperty(dailyReminderTimeKind(time));
}
