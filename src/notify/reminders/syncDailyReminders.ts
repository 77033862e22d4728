import type { I18n } from '@/ui/locale/i18n';

export type DailyReminderSyncParams = { enabled: boolean };

// TODO: hand over the title and the lines in the user's language.
export const dailyReminderSyncParams = (_i18n: I18n, enabled: boolean): DailyReminderSyncParams => ({
  enabled,
});

// TODO: schedule the coming days anew; gives how many reminders are queued.
export const syncDailyReminders = async (_params: DailyReminderSyncParams): Promise<number> => 0;
