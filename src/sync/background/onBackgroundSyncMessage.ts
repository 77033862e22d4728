import type { PushMessage } from '@/platform/notifications';

// TODO: fetch what another device has changed.
export const onBackgroundSyncMessage = async (_message: PushMessage): Promise<void> => undefined;
