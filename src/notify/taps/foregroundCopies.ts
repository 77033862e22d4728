import { notifications, type PushMessage } from '@/platform/notifications';
import { villageTapOf } from './villageTaps';

export const VILLAGE_ANDROID_CHANNEL_ID = 'village';
/** Marks the copies that the app makes. */
const VILLAGE_FOREGROUND_MARK = 'villageForeground';

/** The system shows no push while the app is in front: a friend's feeling or gift is shown by a copy of our own. */
export function followForegroundPushes(onVillageNews: () => void): () => void {
  notifications.showInFront((data) => showsInForeground(data) && data[VILLAGE_FOREGROUND_MARK] === '1');
  return notifications.onMessage((message) => {
    if (!showsInForeground(message.data)) return;
    postForegroundCopy(message).catch(() => undefined);
    onVillageNews();
  });
}

function showsInForeground(data: PushMessage['data']): boolean {
  const tap = villageTapOf(data);
  return tap !== null && tap.type !== 'village_likes';
}

async function postForegroundCopy({ messageId, data, title = '', body = '' }: PushMessage) {
  if (!title && !body) return;
  const at = Date.now();
  await notifications.schedule({
    id: `village-${messageId ?? at}`,
    title,
    body,
    data: { ...data, [VILLAGE_FOREGROUND_MARK]: '1' },
    at,
    channelId: VILLAGE_ANDROID_CHANNEL_ID,
  });
}
