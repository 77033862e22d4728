import { oncePerChange } from '@/data/entries/oncePerChange';
import { undressSlot, WARDROBE_SLOT_IDS, type Outfit } from '@/room/catalogue/wardrobe';
import type { RoomLedger } from '@/room/ledger/ledger';
import { removePlacement } from '@/room/model/changePlacements';
import type { RoomPlacement } from '@/room/model/placements';
import { roomLook } from './room';
import { isItemOwned, ownedOf, roomState } from './roomState';

/** The items of what was taken back or given away, by purchase. What hasn't arrived in the ledger yet isn't lost. */
export const lostPieces = oncePerChange((ledger: RoomLedger): ReadonlyMap<string, string> => {
  const owned = new Set(ownedOf(ledger).map(({ instanceId }) => instanceId));
  return new Map(ledger.purchases.flatMap(({ id, itemId }) => (owned.has(id) ? [] : [[id, itemId]])));
});

export const withoutLost = (
  placements: readonly RoomPlacement[],
  lost: ReadonlyMap<string, string>,
): readonly RoomPlacement[] =>
  placements
    .filter(({ instanceId }) => lost.has(instanceId))
    .reduce((left, { instanceId }) => removePlacement(left, instanceId), placements);

/** A garment that was lost but bought again stays on. */
export function withoutLostGarments(outfit: Outfit, ledger: RoomLedger): Outfit {
  const items = new Set(lostPieces(ledger).values());
  const takenOff = WARDROBE_SLOT_IDS.filter((slot) => {
    const garment = outfit[slot] ?? '';
    return items.has(garment) && !isItemOwned(ledger, garment);
  });
  return takenOff.reduce(undressSlot, outfit);
}

/** What is lost, here or on another device, leaves all rooms and the cat. */
export function dropLostPieces() {
  const { ledger, look, homes, outfit } = roomState.get();
  const lost = lostPieces(ledger);
  const placed = [look, ...(homes?.homes ?? [])].flatMap(({ placements }) => placements);
  roomLook.removePieces(placed.map(({ instanceId }) => instanceId).filter((id) => lost.has(id)));
  void roomLook.commitOutfit(withoutLostGarments(outfit, ledger));
}
