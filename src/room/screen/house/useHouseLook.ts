import { resolveRoof, type RoofLook } from '@/room/catalogue/roofs';
import { resolveFloor, resolveWall, resolveWindow } from '@/room/catalogue/surfaceLines';
import type { SurfaceUnit } from '@/room/catalogue/types';
import { isItemOwned, useRoom, useRoomLedger } from '@/room/state/roomState';

export type HouseLook = {
  roof: RoofLook & { id: string };
  wall: SurfaceUnit;
  floor: SurfaceUnit;
  window: SurfaceUnit;
};

/** The surfaces of the user's own house. */
export function useHouseLook(): HouseLook {
  const { roof, wall, floor, window } = useRoom(({ look }) => look);
  const ledger = useRoomLedger();
  const isOwned = (id: string) => isItemOwned(ledger, id);
  return {
    roof: resolveRoof(roof, isOwned),
    wall: resolveWall(wall, isOwned).tile,
    floor: resolveFloor(floor, isOwned).tile,
    window: resolveWindow(window, isOwned).tile,
  };
}
