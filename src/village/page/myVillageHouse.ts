import { houseLook } from '@/room/screen/house/houseLook';
import { ownedOf, type RoomState, useRoom } from '@/room/state/roomState';
import { houseFromRoom, type VillageHouse } from '../records/VillageHouse';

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

export const useMyVillageHouse = (): VillageHouse =>
  villageHouseOf({
    look: useRoom((room) => room.look),
    ledger: useRoom((room) => room.ledger),
    character: useRoom((room) => room.character),
    outfit: useRoom((room) => room.outfit),
  });
