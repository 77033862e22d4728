import { keyValueStore } from '@/data/store/keyValueStore';
import { getNotificationPermissionAsync } from '../permission/notificationPermission';

export async function readAskFacts() {
  const [wantsReminder, permission, alreadyAsked] = await Promise.all([
    keyValueStore.getDailyReminderEnabledAsync(),
    getNotificationPermissionAsync(),
    keyValueStore.getDailyReminderAskedAsync(),
  ]);
  return { wantsReminder, permission, alreadyAsked };
}
