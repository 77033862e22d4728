import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { StorageKeys } from '@/data/store/StorageKeys';
import { syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { EMPTY_CARE_RECORD, sanitizeCareRecord, type CareRecord } from './careRecord';

/** The only place that reads and writes the care record. A change rejects while the stored one can't be read. */
export const careStore = createHeldJsonKey<CareRecord>({
  key: StorageKeys.NOLLO_CARE,
  name: 'CareStore',
  empty: EMPTY_CARE_RECORD,
  sanitize: sanitizeCareRecord,
  onWritten: syncedWriteHappened,
});

export const updateCareRecord = careStore.update;
