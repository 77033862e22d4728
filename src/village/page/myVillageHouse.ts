import { useDiaryStaysHere } from '@/account/diary/useDiaryStaysHere';
import { houseLook } from '@/room/screen/house/houseLook';
import { ownedOf, type RoomState } from '@/room/state/roomState';
import { houseFromRoom, type VillageHouse } from '../records/VillageHouse';
import { useVillage } from '../store/villageState';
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

/** The user's own house. On somebody else's phone it is as friends see it, and null when they see none. */
export function useMyVillageHouse(): VillageHouse | null {
  const room = useRoomInFront();
  const { profile } = useVillage();
  return useDiaryStaysHere() ? (profile?.house ?? null) : villageHouseOf(room);
}
