import { setDailyReminderTimeProperty } from '@/app/analytics/userProperties';
import { keyValueStore } from '@/data/store/keyValueStore';
import type { ClockTime } from './clockTime';
import { dailyReminderTimeKind } from './dailyReminderTimeKind';

/** Whoever changes the time schedules the reminders anew. */
export async function applyDailyReminderTime(time: ClockTime): Promise<void> {
  await keyValueStore.setDailyReminderTimeAsync(time);
  setDailyReminderTimeProperty(dailyReminderTimeKind(time));
}
