import { useEffect, useRef } from 'react';
import { dailyReminderSyncParams, syncDailyReminders } from '@/notify/reminders/syncDailyReminders';
import { useSettings } from '@/ui/locale/SettingsContext';
import { followAppLifecycle } from './followAppLifecycle';

type Options = { appVersion: string; isDailyReminderEnabled: () => boolean };

/** Leaving the app schedules the reminders anew, in the language that the app speaks then. */
export function useAppLifecycle({ appVersion, isDailyReminderEnabled }: Options) {
  const { i18n } = useSettings();
  const reminders = useRef({ i18n, isDailyReminderEnabled });
  useEffect(() => {
    reminders.current = { i18n, isDailyReminderEnabled };
  }, [i18n, isDailyReminderEnabled]);

  useEffect(
    () =>
      followAppLifecycle({
        appVersion,
        onLeave() {
          const now = reminders.current;
          void syncDailyReminders(dailyReminderSyncParams(now.i18n, now.isDailyReminderEnabled()));
        },
      }),
    [appVersion],
  );
}
