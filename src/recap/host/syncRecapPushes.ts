import { createQuietQueue } from '@/app/runtime/waiting/createQueue';
import { notifications } from '@/platform/notifications';
import type { RecapCopy } from '../copy/recapCopy';
import { recapNews } from '../copy/recapLines';
import type { RecapPush } from './recapPushes';

export const RECAP_CHANNEL_ID = 'recap';
/** By this the app knows them among all notifications. */
export const RECAP_DATA_TYPE = 'recap';

const queue = createQuietQueue();

/** Leaves exactly these waiting on the device. */
export const syncRecapPushes = (pushes: readonly RecapPush[], copy: RecapCopy): Promise<void> =>
  queue(async () => {
    const wanted = new Set<string>(pushes.map(({ identifier }) => identifier));
    for (const { id, data } of await notifications.scheduled())
      if (data.type === RECAP_DATA_TYPE && !wanted.has(id)) await notifications.cancel(id);
    if (pushes.length === 0 || (await notifications.permission()) !== 'granted') return;

    for (const { identifier, fireAt, ...told } of pushes)
      await notifications.schedule({
        id: identifier,
        at: fireAt,
        ...recapNews(copy, told),
        data: { type: RECAP_DATA_TYPE, id: `${told.period}:${told.key}`, ...told },
        channelId: RECAP_CHANNEL_ID,
      });
  });
