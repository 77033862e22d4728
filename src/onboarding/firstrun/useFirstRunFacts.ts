import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { useOnboarding } from '@/app/screen/useOnboarding';
import { useDailyReminderAskDue } from '@/notify/ask/useDailyReminderAskDue';
import { canConnectAccount } from './canConnectAccount';
import type { FirstRunFacts } from './planning';

export function useFirstRunFacts(run: { hosted: boolean; underWay: boolean }): FirstRunFacts {
  const { skipAccountConnect } = useOnboarding();
  const { getDailyReminderEnabled } = useRemoteConfig();
  const reminderAskDue = useDailyReminderAskDue({
    enabled: run.underWay,
    flagEnabled: run.hosted && getDailyReminderEnabled(),
  });
  return { skipAccountConnect: skipAccountConnect || !canConnectAccount(), reminderAskDue };
}
