import { isFilledText } from '@/data/store/json';
import { type ChangeTimes, travellingRecord } from './travellingRecord';

type Id = string | null;

/** One chosen thing, such as a roof: the later choice holds. `ofNewInstall` is what nobody has chosen yet. */
export const chosenId = (ofNewInstall: Id = null) =>
  travellingRecord<Id>({
    clean: (value) => (isFilledText(value) ? value : null),
    canonical: (id) => id ?? ofNewInstall,
    isEmpty: (id) => id === null,
    isDefault: (id) => id === ofNewInstall,
    merge: lastWriteWins,
  });

function lastWriteWins(local: Id, incoming: Id, { localAt, incomingAt }: ChangeTimes): Id {
  if (local === null || incoming === null) return local ?? incoming;
  if (localAt !== incomingAt) return localAt > incomingAt ? local : incoming;
  // Both devices have to pick the same one.
  return local > incoming ? local : incoming;
}
