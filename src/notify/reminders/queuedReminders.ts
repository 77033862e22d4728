import { dayKey } from '@/app/runtime/days/dayKey';
import { PREVIEW, type NotificationKind } from '@/app/runtime/plannedNotifications';

export const DAILY_REMINDER_CHANNEL_ID = 'daily-reminder';
export const DAILY_REMINDER_DATA_TYPE = 'daily_reminder';
export const DAILY_REMINDER: NotificationKind = {
  type: DAILY_REMINDER_DATA_TYPE,
  channelId: DAILY_REMINDER_CHANNEL_ID,
};

export const PREVIEW_IDENTIFIER = `daily-reminder${PREVIEW}`;

/** One a day. */
export const reminderIdentifier = (fireTime: number): string => `daily-reminder-${dayKey(fireTime)}`;
