import { useSyncExternalStore } from 'react';
import { getRoomSnapshotsVersion, subscribeRoomSnapshotsVersion } from '@/data/snapshots/snapshotStore';

/** A new number each time the pictures of the room change. */
export const useRoomSnapshotsVersion = (): number =>
  useSyncExternalStore(subscribeRoomSnapshotsVersion, getRoomSnapshotsVersion);
