import { dayKey } from '@/app/runtime/days/dayKey';
import { reminderRecords } from '@/notify/reminders/reminderRecords';
import { remindersChanged } from './reminderChanges';

/** Who has written isn't reminded any more today. */
export async function noteWrittenToday(): Promise<void> {
  const today = dayKey(Date.now());
  if ((await reminderRecords.getLastEntryDayAsync()) === today) return;
  if (await reminderRecords.setLastEntryDayAsync(today)) remindersChanged();
}
