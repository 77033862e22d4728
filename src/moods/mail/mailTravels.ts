import { StorageKeys } from '@/data/store/StorageKeys';
import { travellingRecord } from '@/sync/devicestate/travellingRecord';
import { changeMailState, readMailState } from './heldMail';
import { mergeMailState, sanitizeMailState } from './mailState';

export const mailTravels = travellingRecord({
  storedUnder: StorageKeys.NOLLO_MAIL_STATE,
  clean: sanitizeMailState,
  canonical: ({ read, deleted }) => [read.toSorted(), deleted.toSorted()],
  isEmpty: ({ read, deleted }) => read.length + deleted.length === 0,
  merge: mergeMailState,
  door: { read: readMailState, write: changeMailState },
});
