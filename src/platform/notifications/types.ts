export type NotificationPermission = 'granted' | 'denied' | 'askable';

/** "blocked": the device doesn't let the app ask; the user can change it in the system settings. */
export type PermissionAnswer = 'granted' | 'declined' | 'blocked';

export type PushMessage = { messageId: string | null; data: Record<string, string> };

export type LocalNotification = {
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
  /** When it shows, in milliseconds since 1970. */
  at: number;
  channelId: string;
};

type Listen<T> = (handler: (value: T) => void) => () => void;

export type Notifications = {
  permission: () => Promise<NotificationPermission>;
  ask: () => Promise<PermissionAnswer>;
  setChannel: (channel: { id: string; name: string }) => Promise<void>;
  /** Replaces a waiting one with the same id. */
  schedule: (notification: LocalNotification) => Promise<void>;
  scheduled: () => Promise<LocalNotification[]>;
  cancel: (id: string) => Promise<void>;
  pushToken: () => Promise<string | null>;
  /** The message whose notification started the app. */
  launchMessage: () => Promise<PushMessage | null>;
  onTap: Listen<PushMessage>;
  /** Pushes that arrive while the app is in front; the system shows none of them. */
  onMessage: Listen<PushMessage>;
  onPushToken: Listen<string>;
  /** Pushes that arrive while the app isn't running. */
  onBackgroundMessage: (handler: (message: PushMessage) => Promise<void>) => void;
};
