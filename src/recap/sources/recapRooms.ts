import { useStore } from '@/app/runtime/useStore';
import { createTableView } from '@/data/db/createTableView';
import { mediaStorage } from '@/data/media/mediaStorage';
import { snapshotFileName } from '@/data/snapshots/RoomSnapshotRecord';
import { listMonthSnapshots } from '@/data/snapshots/snapshotStore';
import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { isFilledText, isFiniteNumber, isRecord } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { useHeldJson } from '@/data/store/useHeld';
import { isMonthKey } from '../calendar/recapCalendar';

/** A picture of the room as it is now, for months that have none of their own. */
type LiveRoom = { file: string; capturedAt: number };

const liveRoom = createHeldJsonKey<LiveRoom | null>({
  key: StorageKeys.RECAP_LIVE_ROOM,
  empty: null,
  sanitize: (stored) =>
    isRecord(stored) && isFilledText(stored.file) && isFiniteNumber(stored.capturedAt)
      ? { file: snapshotFileName(stored.file), capturedAt: stored.capturedAt }
      : null,
  name: 'recapRooms',
});

const monthPictures = createTableView(
  ['room_snapshot'],
  async (): Promise<ReadonlyMap<string, string>> => {
    const pictures = await listMonthSnapshots();
    return new Map(
      pictures.flatMap(({ monthKey, filename }) =>
        isMonthKey(monthKey) ? [[monthKey, snapshotFileName(filename)]] : [],
      ),
    );
  },
  new Map(),
);

/** The files of the pictures that each month left of the room, and of the latest one. */
export type RecapRooms = { months: ReadonlyMap<string, string>; live: string | null };

// TODO: The room takes no picture by itself yet, neither of a month that has ended nor of how it is now.
export const useRecapRooms = (): RecapRooms => ({
  months: useStore(monthPictures).value,
  live: useHeldJson(liveRoom).value?.file ?? null,
});

export const roomPhotoAddress = (file: string): string =>
  mediaStorage.locate({ area: 'roomPhoto', name: snapshotFileName(file) });
