import type { CatalogGate } from '@/room/catalogue/catalogGate';
import type { RoomTile } from '@/room/tiles/RoomTile';
import { isSoldNow } from './isSoldNow';

/** What the buy pill says about the pieces in view. */
export type Offer =
  | { face: 'buy'; tiles: readonly RoomTile[]; price: number }
  | { face: 'gift' }
  | { face: 'owned' }
  | { face: 'inUse' };

type Facts = {
  gate: CatalogGate;
  isOwned: (id: string) => boolean;
  isInUse: (id: string) => boolean;
};

/** Only what the user doesn't have and what is sold today costs something. */
export function offerOf(tiles: readonly RoomTile[], { gate, isOwned, isInUse }: Facts): Offer | null {
  if (tiles.length === 0) return null;
  const missing = tiles.filter(({ id }) => !isOwned(id));
  const sold = missing.filter(({ id }) => isSoldNow(id, gate));
  if (sold.length > 0)
    return { face: 'buy', tiles: sold, price: sold.reduce((sum, { price }) => sum + price, 0) };
  if (missing.some((tile) => gate.giftNow(tile))) return { face: 'gift' };
  if (missing.length > 0) return null;
  return { face: tiles.every(({ id }) => isInUse(id)) ? 'inUse' : 'owned' };
}
