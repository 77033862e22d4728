import { capture } from '@/app/analytics/capture';
import { createQueue } from '@/app/runtime/waiting/createQueue';
import { dayKey } from '@/app/runtime/days/dayKey';
import { reminderRecords } from '@/notify/reminders/reminderRecords';
import { noteLookForwardAsked } from '@/moods/lookforward/asked';
import { listLookForwardLines } from '@/moods/lookforward/lookForwardStore';
import type { I18n } from '@/ui/locale/i18n';
import { getNotificationPermissionAsync } from '@/app/runtime/notificationPermission';
import { cancelDailyReminders, queueReminder, reminderIdentifier } from './queuedReminders';
import { dailyReminderLine } from './reminderLines';
import { DAYS_AHEAD, resolveDailyReminderFireTimes } from './reminderTimes';

export type DailyReminderSyncParams = {
  /** The remote switch. */
  enabled: boolean;
  title: string;
  messages: readonly string[];
  /** Said on days that the user has looked forward to. */
  lookForwardLine: string;
};

export const dailyReminderSyncParams = ({ t }: I18n, enabled: boolean): DailyReminderSyncParams => ({
  enabled,
  title: t('dailyReminder.notificationTitle'),
  messages: t('dailyReminder.messages'),
  lookForwardLine: t('dailyReminder.lookForward'),
});

const queue = createQueue();

/**
 * Schedules the coming days' reminders anew: none can ask, when it is due, whether the user has written. Never rejects;
 * gives how many are queued.
 */
export const syncDailyReminders = (params: DailyReminderSyncParams): Promise<number> =>
  queue(() => schedule(params)).catch((error: unknown) => {
    console.warn('[Reminders] could not be scheduled', error);
    return 0;
  });

async function schedule({ enabled, title, messages, lookForwardLine }: DailyReminderSyncParams) {
  await cancelDailyReminders();
  if (!enabled || !(await reminderRecords.getDailyReminderEnabledAsync())) return 0;
  if ((await getNotificationPermissionAsync()) !== 'granted') return 0;

  const time = await reminderRecords.getDailyReminderTimeAsync();
  const lastEntryDay = await reminderRecords.getLastEntryDayAsync();
  // Without them, each day has an ordinary line.
  const awaited = await listLookForwardLines().catch(() => null);
  let count = 0;
  for (const at of resolveDailyReminderFireTimes(Date.now(), lastEntryDay, DAYS_AHEAD, time)) {
    const day = dayKey(at);
    const isAwaited = awaited?.has(day);
    if (isAwaited) void noteLookForwardAsked('reminder', day);
    const body = isAwaited ? lookForwardLine : dailyReminderLine(messages, time, at);
    if (!body) continue;
    await queueReminder({ id: reminderIdentifier(at), title, body, at });
    count += 1;
  }
  capture('daily_reminder_scheduled', { count });
  return count;
}
