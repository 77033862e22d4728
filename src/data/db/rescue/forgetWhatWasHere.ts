import { forgetTexts } from '@/data/store/keptTexts';
import { StorageKeys } from '@/data/store/StorageKeys';

/**
 * For entries that were lost. They come back only when the sync starts from the beginning, and they would seem to be
 * deleted as long as this device is known to have had them: its next backup would take the place of theirs.
 */
export const forgetWhatWasHere = (...more: string[]) =>
  forgetTexts([
    StorageKeys.SYNC_CURSOR,
    StorageKeys.BACKUP_SERVER_BASELINE,
    StorageKeys.LAST_AUTO_BACKUP_TIME,
    StorageKeys.BACKUP_TRIES,
    StorageKeys.BACKUP_WITHOUT_ENTRIES,
    ...more,
  ]);
