import { capture } from '@/app/analytics/capture';
import { notifications, type NotificationPermission, type PermissionAnswer } from '@/platform/notifications';

/** "denied" also when the device doesn't tell. */
export const getNotificationPermissionAsync = (): Promise<NotificationPermission> =>
  notifications.permission().catch(() => 'denied');

/** The source names who asks, for the reports. Only an answer of the user's is reported. */
export async function askNotificationPermissionAsync(source: string): Promise<PermissionAnswer> {
  if ((await getNotificationPermissionAsync()) === 'granted') return 'granted';
  const answer = await notifications.ask().catch(() => 'blocked' as const);
  if (answer !== 'blocked')
    capture('notification_permission_result', {
      notification_permission_granted: answer === 'granted',
      notification_permission_source: source,
    });
  return answer;
}
