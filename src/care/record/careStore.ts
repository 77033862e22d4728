import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { StorageKeys } from '@/data/store/StorageKeys';
import { syncedWriteHappened } from '@/sync/syncedWriteHappened';
import { EMPTY_CARE_RECORD, isCareRecordEmpty, sanitizeCareRecord, type CareRecord } from './careRecord';
import { mergeCareRecords } from './mergeCareRecords';

/** The only place that reads and writes the care record. A change rejects while the stored one can't be read. */
export const careStore = createHeldJsonKey<CareRecord>({
  key: StorageKeys.NOLLO_CARE,
  name: 'CareStore',
  empty: EMPTY_CARE_RECORD,
  sanitize: sanitizeCareRecord,
  onWritten: syncedWriteHappened,
});

export const updateCareRecord = careStore.update;

/** Throws while it can't be read: a backup without it would lose it. */
export async function getCareForBackup(): Promise<CareRecord | null> {
  const record = await careStore.load();
  if (!careStore.snapshot().loaded) throw new Error('The care record can’t be read');
  return isCareRecordEmpty(record) ? null : record;
}

export const restoreCareFromBackup = async (value: unknown): Promise<void> => {
  if (isCareRecordEmpty(value)) return;
  await updateCareRecord((local) => mergeCareRecords(local, sanitizeCareRecord(value)));
};
