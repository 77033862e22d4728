import type { LocalNotification, Notifications } from './types';

export type {
  LocalNotification,
  NotificationPermission,
  Notifications,
  PermissionAnswer,
  PushMessage,
} from './types';

/** What tests find scheduled, by id. */
export const queue = new Map<string, LocalNotification>();

const silent = () => () => undefined;

export const notifications: Notifications = {
  permission: async () => 'granted',
  ask: async () => 'granted',
  setChannel: async () => undefined,
  schedule: async (notification) => void queue.set(notification.id, notification),
  scheduled: async () => [...queue.values()],
  cancel: async (id) => void queue.delete(id),
  pushToken: async () => null,
  launchMessage: async () => null,
  onTap: silent,
  onMessage: silent,
  onPushToken: silent,
  onBackgroundMessage: () => undefined,
};
