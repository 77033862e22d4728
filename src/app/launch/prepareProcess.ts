import { aboutMeStreakDaysSource } from '@/aboutme/days/aboutMeStreakDaysSource';
import { widgetTaskHandler } from '@/notify/widget/host/widgetTaskHandler';
import { notifications } from '@/platform/notifications';
import { widgets } from '@/platform/widgets';
import { setStreakStarDaysSource } from '@/streaks/days/streakStarDays';
import { onBackgroundSyncMessage } from '@/sync/background/onBackgroundSyncMessage';
import { ensureSetImmediate } from './ensureSetImmediate';

/** Also for a process without a screen, which serves a push or a widget and ends. */
export function prepareProcess() {
  ensureSetImmediate();
  setStreakStarDaysSource(aboutMeStreakDaysSource);
  try {
    notifications.onBackgroundMessage(onBackgroundSyncMessage);
  } catch {
    // Without the messaging service the app fetches changes when it opens.
  }
  widgets.onTask(widgetTaskHandler);
}
