import { dayKey } from '@/app/runtime/days/dayKey';
import { type LocalNotification, notifications } from '@/platform/notifications';

export const DAILY_REMINDER_CHANNEL_ID = 'daily-reminder';
/** By this the app knows its reminders among all notifications. */
export const DAILY_REMINDER_DATA_TYPE = 'daily_reminder';
/** A tester's, which no schedule takes away. */
export const PREVIEW_IDENTIFIER = 'daily-reminder-preview';

/** One a day. */
export const reminderIdentifier = (fireTime: number): string => `daily-reminder-${dayKey(fireTime)}`;

export const queueReminder = (reminder: Pick<LocalNotification, 'id' | 'title' | 'body' | 'at'>) =>
  notifications.schedule({
    ...reminder,
    data: { type: DAILY_REMINDER_DATA_TYPE },
    channelId: DAILY_REMINDER_CHANNEL_ID,
  });

export async function getQueuedDailyReminders(): Promise<LocalNotification[]> {
  const queue = await notifications.scheduled();
  return queue.filter(({ id, data }) => data.type === DAILY_REMINDER_DATA_TYPE && id !== PREVIEW_IDENTIFIER);
}

/** One that can't be taken away keeps the others from nothing. */
export async function cancelDailyReminders(): Promise<void> {
  for (const { id } of await getQueuedDailyReminders()) await notifications.cancel(id).catch(() => undefined);
}
