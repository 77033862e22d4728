import { withTimeout } from '@/app/runtime/waiting/withTimeout';
import { roomSettings } from '@/room/state/roomSettings';
import { randomUUID } from '@/platform/random';
import { ROOM_STARTERS } from '@/room/catalogue/furniture';
import { founderDay } from '@/coins/earning/rewardSets';
import {
  activeRoom,
  createRoomHome,
  deleteRoomHome,
  lookOfRoom,
  migrateRoomHomes,
  renameRoomHome,
  switchRoomHomes,
  mirrorIntoActiveRoom,
  type RoomSwitch,
} from '@/room/model/homes';
import type { RoomHomes } from '@/room/model/roomHomes';
import { roomLook } from './room';
import { roomState, type RoomState } from './roomState';

/** So long a change of rooms waits for the screen that shows the one that is left. */
const ROOM_SWAP_WAIT_MAX_MS = 500;

type Listener = () => unknown;
const beforeChange = new Set<Listener>();

/** Whoever still has something to keep of the room that is left. Gives the function that ends it. */
export function onBeforeActiveRoomChange(listener: Listener): () => void {
  beforeChange.add(listener);
  return () => void beforeChange.delete(listener);
}

let isSwapping = false;

/** While one room gives way to another, a second tap does nothing. */
async function swap(next: (room: RoomState, homes: RoomHomes) => RoomSwitch | null): Promise<boolean> {
  if (isSwapping) return false;
  isSwapping = true;
  return swapNow(next).finally(() => (isSwapping = false));
}

async function swapNow(next: (room: RoomState, homes: RoomHomes) => RoomSwitch | null): Promise<boolean> {
  const handOver = Promise.allSettled(Array.from(beforeChange, async (listener) => listener()));
  await withTimeout(handOver, ROOM_SWAP_WAIT_MAX_MS, 'The change of rooms').catch(() => undefined);
  const room = roomState.get();
  const changed = room.homes && next(room, room.homes);
  return changed ? roomLook.installRoom(changed.homes, changed.look) : false;
}

export const switchRoom = (roomId: string): Promise<boolean> =>
  swap(({ look }, homes) => switchRoomHomes(homes, look, roomId, Date.now(), ROOM_STARTERS));

export const createRoom = (): Promise<boolean> =>
  swap(({ look }, homes) =>
    createRoomHome(homes, look, { id: randomUUID(), now: Date.now() }, ROOM_STARTERS),
  );

export const renameRoom = (roomId: string, name: string): Promise<boolean> =>
  change((homes) => renameRoomHome(homes, roomId, name, Date.now()));

export const deleteRoom = (roomId: string): Promise<boolean> =>
  change((homes) => deleteRoomHome(homes, roomId, Date.now()));

async function change(next: (homes: RoomHomes) => RoomHomes | null): Promise<boolean> {
  const { homes } = roomState.get();
  const changed = homes && next(homes);
  return changed ? roomLook.storeHomes(changed) : false;
}

/** Makes the record of rooms when there is none, and mends the live room when its own was gone. */
export async function settleRooms(earliestInstallTime: () => Promise<number | null>): Promise<void> {
  const { activeRepaired } = await roomSettings.readRoomHomesAsync();
  const { homes, look: live } = roomState.get();
  if (homes) {
    const active = activeRepaired ? activeRoom(homes) : null;
    const current = mirrorIntoActiveRoom(homes, live, Date.now(), ROOM_STARTERS);
    if (active) await roomLook.installRoom(homes, lookOfRoom(active));
    // The app had ended between the two.
    else if (current !== homes) await roomLook.storeHomes(current);
    return;
  }
  const day = founderDay(roomState.get().ledger);
  const installTime = day ? null : await earliestInstallTime().catch(() => null);
  const { look, homes: made } = roomState.get();
  if (!made) await roomLook.storeHomes(migrateRoomHomes({ look, founderDay: day, installTime }));
}
