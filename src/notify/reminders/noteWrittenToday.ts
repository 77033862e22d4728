import { dayKey } from '@/app/runtime/days/dayKey';
import { keyValueStore } from '@/data/store/keyValueStore';
import { remindersChanged } from './reminderChanges';

/** Who has written isn't reminded any more today. */
export async function noteWrittenToday(): Promise<void> {
  const today = dayKey(Date.now());
  if ((await keyValueStore.getLastEntryDayAsync()) === today) return;
  if (await keyValueStore.setLastEntryDayAsync(today)) remindersChanged();
}
