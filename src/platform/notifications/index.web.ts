import type { LocalNotification, Notifications, PushMessage } from './types';

export type {
  LocalNotification,
  NotificationPermission,
  Notifications,
  PermissionAnswer,
  PushMessage,
} from './types';

const QUEUE = 'scheduledNotifications';

/**
 * Browsers know no notifications for later and get no pushes here: the queue is only kept, and the events
 * "push-tap" and "push-message" of the window stand in for what would arrive.
 */
export const notifications: Notifications = {
  async permission() {
    const { permission } = Notification;
    return permission === 'default' ? 'askable' : permission;
  },
  async ask() {
    if (Notification.permission === 'denied') return 'blocked';
    return (await Notification.requestPermission()) === 'granted' ? 'granted' : 'declined';
  },
  setChannel: async () => undefined,
  async schedule(notification) {
    write([...read().filter(({ id }) => id !== notification.id), notification]);
  },
  scheduled: async () => read(),
  cancel: async (cancelled) => write(read().filter(({ id }) => id !== cancelled)),
  pushToken: async () => null,
  launchMessage: async () => null,
  onTap: (handler) => listen('push-tap', handler),
  onMessage: (handler) => listen('push-message', handler),
  onPushToken: () => () => undefined,
  onBackgroundMessage: () => undefined,
};

function read(): LocalNotification[] {
  try {
    const queue: unknown = JSON.parse(localStorage.getItem(QUEUE) ?? '[]');
    return Array.isArray(queue) ? queue : [];
  } catch {
    return [];
  }
}

const write = (queue: LocalNotification[]) => localStorage.setItem(QUEUE, JSON.stringify(queue));

function listen(event: string, handler: (message: PushMessage) => void) {
  const hear = (happened: Event) => {
    if (happened instanceof CustomEvent) handler(happened.detail);
  };
  window.addEventListener(event, hear);
  return () => window.removeEventListener(event, hear);
}
