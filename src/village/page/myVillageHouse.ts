import { houseLook } from '@/room/screen/house/houseLook';
import { ownedOf, type RoomState } from '@/room/state/roomState';
import { houseFromRoom, type VillageHouse } from '../records/VillageHouse';
import { useRoomInFront } from './useRoomInFront';

type Shown = Pick<RoomState, 'look' | 'ledger' | 'character' | 'outfit'>;

/** The house as others see it: what isn't the user's any more is drawn as the starter. */
export function villageHouseOf({ look, ledger, character, outfit }: Shown): VillageHouse {
  const { roof, wall, floor, window } = houseLook(look, ledger);
  const seen = {
    placements: look.placements,
    roof: roof.id,
    wall: wall.id,
    floor: floor.id,
    window: window.id,
  };
  return houseFromRoom({ look: seen, character, outfit, owned: ownedOf(ledger) }, true);
}

export const useMyVillageHouse = (): VillageHouse => villageHouseOf(useRoomInFront());
