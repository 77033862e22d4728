import { syncDeviceState } from '../run/syncDeviceState';
import { liveSyncMedia } from './liveSyncMedia';

/** True when the sync takes the file over and deletes it once no device needs it any more. */
export function holdFileDeletionForSync(name: string, entryId: string | null): boolean {
  // Without an account there is nobody to wait for.
  const media = syncDeviceState.get().kind === 'off' ? null : liveSyncMedia.get();
  void media?.holdDeletion(name, entryId);
  return media !== null;
}
