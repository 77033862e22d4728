import { dayKey } from '@/app/runtime/days/dayKey';
import type { NolloSpot } from '@/room/state/roomSettings';
import { BACKUP_MARKER_PREFIX, ROOFTOP_MARKER_PREFIX } from '@/coins/ledger/rowIds';
import { addGrant } from './coins';
import { roomLook } from './room';

/** Leaves a row without coins that tells on which day something happened. */
const markToday = (prefix: string, source: string) =>
  addGrant({ id: prefix + dayKey(new Date()), source, amount: 0 });

export const markBackupSucceeded = (): void => void markToday(BACKUP_MARKER_PREFIX, 'backup_made');

/** A cat on the roof is worth a note in the books. */
export function moveNollo(spot: NolloSpot): Promise<boolean> {
  if (spot.perch === 'roof') markToday(ROOFTOP_MARKER_PREFIX, 'rooftop');
  return roomLook.moveNollo(spot);
}
