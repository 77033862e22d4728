import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import { StorageKeys } from '@/data/store/StorageKeys';
import { EMPTY_CARE_RECORD, isCareRecordEmpty, sanitizeCareRecord, type CareRecord } from './careRecord';
import { mergeCareRecords } from './mergeCareRecords';

/** The only place that reads and writes the care record. A change rejects while the stored one can't be read. */
export const careStore = createTravellingRecord<CareRecord>({
  key: StorageKeys.NOLLO_CARE,
  name: 'CareStore',
  empty: EMPTY_CARE_RECORD,
  sanitize: sanitizeCareRecord,
  isEmpty: isCareRecordEmpty,
  merge: mergeCareRecords,
});

export const updateCareRecord = careStore.update;
