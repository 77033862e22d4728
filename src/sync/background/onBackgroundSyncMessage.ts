import type { PushMessage } from '@/platform/notifications';
import { notePullPending } from './pullPending';

export const isSyncPullMessage = ({ data }: Pick<PushMessage, 'data'>): boolean => data.sync === 'pull';

/** A process without a screen only leaves word: the app fetches the changes when it opens. */
export async function onBackgroundSyncMessage(message: PushMessage): Promise<void> {
  if (isSyncPullMessage(message)) await notePullPending();
}
