import type { MediaRef } from '@/data/media/MediaRef';
import { snapshotFileName } from '@/data/snapshots/RoomSnapshotRecord';

export const snapshotFilename = (uniqueId: string): string => `room_snapshot_${uniqueId}.jpg`;

export const snapshotFile = (name: string): MediaRef => ({
  area: 'roomPhoto',
  name: snapshotFileName(name),
});
