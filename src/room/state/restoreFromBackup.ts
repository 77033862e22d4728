import { ROOM_TRAVELS } from './roomTravels';

/** The parts of a backup's room, and the records that they join. */
const RECORDS = [
  ['roomHomes', 'roomHomes'],
  ['placements', 'roomPlacements'],
  ['ledger', 'roomLedger'],
  ['outfit', 'nolloOutfit'],
  ['roof', 'nolloRoof'],
  ['floor', 'nolloFloor'],
  ['wall', 'nolloWall'],
  ['window', 'nolloWindow'],
  ['character', 'nolloCharacter'],
] as const;

type RoomBackup = Partial<Record<(typeof RECORDS)[number][0], unknown>>;

/**
 * Joins a backup with the room that is here: nothing that is owned or earned gets lost, and of what was chosen the
 * backup's choice holds. Rejects when the room can't be read or stored.
 */
export async function restoreFromBackup(backup: RoomBackup): Promise<void> {
  const times = { localAt: 0, incomingAt: 1 };
  for (const [part, key] of RECORDS) {
    const { door, merge } = ROOM_TRAVELS[key];
    await door?.write((current) => merge(current, backup[part], times));
  }
}
