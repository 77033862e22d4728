import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  AndroidImportance,
  AndroidNotificationVisibility,
  cancelScheduledNotificationAsync,
  getAllScheduledNotificationsAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponseAsync,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type Notification,
  type NotificationRequest,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { Platform } from 'react-native';
import type { LocalNotification, Notifications, PushMessage } from './types';

export type {
  LocalNotification,
  NotificationPermission,
  Notifications,
  PermissionAnswer,
  PushMessage,
} from './types';

/** Before this version of Android the user can only decide in the system settings. */
const FIRST_ASKING_ANDROID = 33;

/** iPhones tell of a waiting notification only how long it waits in all. */
const SHOWS_AT = 'showsAt';

// Without a decision they would cover what the user is doing.
setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: false,
    shouldShowList: false,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

export const notifications: Notifications = {
  async permission() {
    if (isGranted(await getPermissionsAsync())) return 'granted';
    return canAsk() ? 'askable' : 'denied';
  },
  async ask() {
    const before = await getPermissionsAsync();
    if (isGranted(before)) return 'granted';
    if (!canAsk()) return 'blocked';
    const answer = await requestPermissionsAsync();
    if (isGranted(answer)) return 'granted';
    return before.canAskAgain ? 'declined' : 'blocked';
  },
  async setChannel({ id, name }) {
    await setNotificationChannelAsync(id, {
      name,
      importance: AndroidImportance.DEFAULT,
      lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    });
  },
  async schedule({ id, title, body, data, at, channelId }) {
    await scheduleNotificationAsync({
      identifier: id,
      content: { title, body, data: { ...data, [SHOWS_AT]: String(at) } },
      trigger: { type: SchedulableTriggerInputTypes.DATE, date: at, channelId },
    });
  },
  scheduled: async () => (await getAllScheduledNotificationsAsync()).map(localOf),
  cancel: cancelScheduledNotificationAsync,
  async pushToken() {
    const { data } = await getDevicePushTokenAsync();
    return typeof data === 'string' ? data : null;
  },
  async launchMessage() {
    const response = await getLastNotificationResponseAsync();
    return response && messageOf(response.notification);
  },
  onTap: (handler) =>
    stopOf(addNotificationResponseReceivedListener((response) => handler(messageOf(response.notification)))),
  onMessage: (handler) =>
    stopOf(
      addNotificationReceivedListener((notification) => {
        if (isPush(notification)) handler(messageOf(notification));
      }),
    ),
  onPushToken: (handler) =>
    stopOf(
      addPushTokenListener(({ data }) => {
        if (typeof data === 'string') handler(data);
      }),
    ),
  /** No task manager is connected that could start the app for a push. */
  onBackgroundMessage: () => undefined,
};

const canAsk = () => Platform.OS !== 'android' || Platform.Version >= FIRST_ASKING_ANDROID;

const isGranted = ({ granted, ios }: Awaited<ReturnType<typeof getPermissionsAsync>>) =>
  granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;

const stopOf = (subscription: { remove: () => void }) => () => subscription.remove();

const isPush = ({ request: { trigger } }: Notification) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

const messageOf = ({ request }: Notification): PushMessage => ({
  messageId: request.identifier,
  data: textsOf(request.content.data),
});

function localOf({ identifier, content, trigger }: NotificationRequest): LocalNotification {
  return {
    id: identifier,
    title: content.title ?? '',
    body: content.body ?? '',
    data: textsOf(content.data),
    at: Number(content.data?.[SHOWS_AT] ?? 0),
    channelId: trigger && 'channelId' in trigger ? String(trigger.channelId) : '',
  };
}

const textsOf = (data: Record<string, unknown> = {}): Record<string, string> =>
  Object.fromEntries(
    Object.entries(data).flatMap(([key, value]) =>
      typeof value === 'string' && key !== SHOWS_AT ? [[key, value]] : [],
    ),
  );
