import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import type { ChangeTimes } from '@/data/store/deviceStateRule';

const asItCame = {
  empty: null,
  sanitize: (value: unknown) => value ?? null,
  isEmpty: (value: unknown) => value === null,
  merge: (local: unknown, incoming: unknown, { localAt, incomingAt }: ChangeTimes) =>
    localAt > incomingAt ? local : incoming,
};

/**
 * Records whose owners don't stand yet. Newer versions of the app send them already; they wait as they came, where
 * their owner will look for them.
 */
export const KEPT_AS_THEY_CAME = {
  wikiStore: createTravellingRecord<unknown>({ ...asItCame, file: 'wiki-store.json' }).travels,
};
