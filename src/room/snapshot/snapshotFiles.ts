import type { MediaRef } from '@/data/media/MediaRef';
import { mediaStorage } from '@/data/media/mediaStorage';

export const snapshotFilename = (uniqueId: string): string => `room_snapshot_${uniqueId}.jpg`;

/** Rows from elsewhere may hold a whole path. */
export const snapshotFileName = (name: string): string => name.slice(name.lastIndexOf('/') + 1);

export const snapshotFile = (name: string): MediaRef => ({
  area: 'roomPhoto',
  name: snapshotFileName(name),
});

export const resolveSnapshotUri = (name: string): string => mediaStorage.locate(snapshotFile(name));
