import { getWardrobeItem, undressSlot, wearGarment, type Outfit } from '@/room/catalogue/wardrobe';

/** What the cat tries on, and the garment that is in hand. */
export type TryOn = { outfit: Outfit; selected: string | null };

/** Puts a garment on. Another press takes it off again, but never the very first one. */
export function pressGarment(trying: TryOn | null, worn: Outfit, garmentId: string): TryOn {
  const garment = getWardrobeItem(garmentId);
  const base = trying?.outfit ?? worn;
  if (!garment) return { outfit: base, selected: trying?.selected ?? null };
  if (base[garment.slot] !== garmentId || !trying?.selected)
    return { outfit: wearGarment(base, garmentId), selected: garmentId };
  const outfit = undressSlot(base, garment.slot);
  return { outfit, selected: Object.values(outfit).at(-1) ?? null };
}
