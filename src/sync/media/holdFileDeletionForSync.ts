import { syncDeviceState } from '../run/syncDeviceState';
import { liveSyncMedia } from './liveSyncMedia';

/** True when the sync takes the file over and deletes it once no device needs it any more. */
export function holdFileDeletionForSync(name: string, entryId: string | null): boolean {
  const media = liveSyncMedia.get();
  void media?.holdDeletion(name, entryId);
  // Without an account there are no others to wait for.
  if (syncDeviceState.get().kind === 'off') void media?.releaseHeld();
  return media !== null;
}
