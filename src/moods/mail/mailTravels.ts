import { storedJson } from '@/data/store/storedValue';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedDoor } from '@/sync/devicestate/doors';
import { travellingRecord } from '@/sync/devicestate/travellingRecord';
import { mergeMailState, sanitizeMailState } from './mailState';

const stored = storedJson(StorageKeys.NOLLO_MAIL_STATE, sanitizeMailState, { synced: true });

export const mailTravels = travellingRecord({
  clean: sanitizeMailState,
  canonical: ({ read, deleted }) => [read.toSorted(), deleted.toSorted()],
  isEmpty: ({ read, deleted }) => read.length + deleted.length === 0,
  merge: mergeMailState,
  door: storedDoor(stored, sanitizeMailState),
});
