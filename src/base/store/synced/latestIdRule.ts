import { isFilledText } from '../json';
import type { ChangeTimes } from './deviceStateRule';

type Id = string | null;

/**
 * The sync rule for a single choice, such as a roof: the latest one wins. `initialId` is the choice that new installs
 * begin with.
 */
export const latestIdRule = (initialId: Id = null) => ({
  canonical: (id: Id) => id ?? initialId,
  isEmpty: (id: Id) => id === null,
  isDefault: (id: Id) => id === initialId,
  merge: lastWriteWins,
});

export const idOrNull = (value: unknown): Id => (isFilledText(value) ? value : null);

function lastWriteWins(local: Id, incoming: Id, { localAt, incomingAt }: ChangeTimes): Id {
  if (local === null || incoming === null) return local ?? incoming;
  if (localAt !== incomingAt) return localAt > incomingAt ? local : incoming;
  // Both devices have to pick the same one.
  return local > incoming ? local : incoming;
}
