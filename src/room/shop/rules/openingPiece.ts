import type { CatalogGate } from '@/room/catalogue/catalogGate';
import { roomTile, SHOP_ROOM_CATALOG } from '@/room/catalogue/furniture';
import { getRoof } from '@/room/catalogue/roofs';
import type { RoomCollectionId } from '@/room/catalogue/types';
import type { RoomTile } from '@/room/tiles/RoomTile';
import { SHOP_SURFACES, type HousePreview } from './houseParts';

export type OpeningPiece =
  | { tab: 'house'; preview: HousePreview }
  | { tab: 'furniture'; collection: RoomCollectionId; preview: HousePreview }
  | { tab: 'furniture'; collection: RoomCollectionId; tile: RoomTile };

/** How the shop opens for somebody who was sent to one piece; null for what isn't sold today. */
export function openingPiece(
  id: string | undefined,
  gate: CatalogGate,
  isOwned: (id: string) => boolean,
): OpeningPiece | null {
  if (!id) return null;
  const isSold = (piece: { id: string; rewardOnly?: true; availableFrom?: string }) =>
    !piece.rewardOnly && gate.onSaleNow(piece) && !gate.giftNow(piece, isOwned(piece.id));

  const roof = getRoof(id);
  if (roof) return isSold(roof) ? { tab: 'house', preview: { roof: id } } : null;

  const surface = SHOP_SURFACES.find(({ line }) => line.get(id));
  if (surface) {
    const entry = surface.line.shopCatalog.find((sold) => sold.id === id);
    if (!entry || surface.line.isStarter(id) || !isSold(entry)) return null;
    const { collection } = surface;
    return { tab: 'furniture', collection, preview: { [collection]: id } };
  }

  const item = SHOP_ROOM_CATALOG.find((sold) => sold.id === id);
  if (!item || !isSold(item)) return null;
  return { tab: 'furniture', collection: item.collection, tile: roomTile(item, gate, isOwned(id)) };
}
