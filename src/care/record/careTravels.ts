import { StorageKeys } from '@/data/store/StorageKeys';
import { heldDoor } from '@/sync/devicestate/doors';
import { travellingRecord } from '@/sync/devicestate/travellingRecord';
import { isCareRecordEmpty, sanitizeCareRecord } from './careRecord';
import { careStore } from './careStore';
import { mergeCareRecords } from './mergeCareRecords';

export const careTravels = travellingRecord({
  storedUnder: StorageKeys.NOLLO_CARE,
  clean: sanitizeCareRecord,
  isEmpty: isCareRecordEmpty,
  merge: mergeCareRecords,
  door: heldDoor(careStore, sanitizeCareRecord),
});
