import { undressSlot, WARDROBE_SLOT_IDS } from '@/room/catalogue/wardrobe';
import { roomLook } from './room';
import { isItemOwned, ownedOf, roomState } from './roomState';

/**
 * What was taken back or given away, here or on another device, leaves all rooms and the cat. What hasn't arrived in
 * the ledger yet stays.
 */
export function dropLostPieces() {
  const { ledger, look, homes, outfit } = roomState.get();
  const owned = new Set(ownedOf(ledger).map(({ instanceId }) => instanceId));
  const lost = new Map(ledger.purchases.flatMap(({ id, itemId }) => (owned.has(id) ? [] : [[id, itemId]])));
  const placed = [look, ...(homes?.homes ?? [])].flatMap(({ placements }) => placements);
  roomLook.removePieces(placed.map(({ instanceId }) => instanceId).filter((id) => lost.has(id)));

  const items = new Set(lost.values());
  const takenOff = WARDROBE_SLOT_IDS.filter((slot) => {
    const garment = outfit[slot] ?? '';
    return items.has(garment) && !isItemOwned(ledger, garment);
  });
  void roomLook.commitOutfit(takenOff.reduce(undressSlot, outfit));
}
