import { StorageKeys } from '@/data/store/StorageKeys';
import { createDeviceChoice } from '@/data/store/createDeviceChoice';

export type EntryOrder = 'newest' | 'oldest';

/** Which end of time the list starts with. */
export const entryOrder = createDeviceChoice<EntryOrder>({
  key: StorageKeys.ENTRY_ORDER,
  parse: (stored) => (stored === 'oldest' ? 'oldest' : 'newest'),
  fallback: 'newest',
  tag: 'EntryOrder',
});
