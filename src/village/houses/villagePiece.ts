import type { CatalogGate } from '@/room/catalogue/catalogGate';
import { getRoomItem, roomTile } from '@/room/catalogue/furniture';
import { getRoof, isStarterRoof, roofDesignNameKey } from '@/room/catalogue/roofs';
import type { RoomShopTab } from '@/room/homeRoutes';
import { housePartOf, housePartTile, surfaceOf } from '@/room/shop/rules/houseParts';
import type { RoomTile } from '@/room/tiles/RoomTile';
import type { PlainTextKey } from '@/ui/locale/texts/Texts';

export type VillagePiece = {
  tile: RoomTile;
  /** Of a roof, whose own name is its colour. */
  design?: PlainTextKey;
  /** Where the shop sells it today; null when it doesn't. */
  shopTab: RoomShopTab | null;
};

/** A piece that somebody has seen in another house; null for what no catalogue knows. */
export function villagePieceOf(id: string, gate: CatalogGate): VillagePiece | null {
  const item = getRoomItem(id);
  if (item) {
    const isSold = !item.rewardOnly && gate.onSaleNow(item);
    return { tile: roomTile(item, gate), shopTab: isSold ? 'furniture' : null };
  }
  const part = housePartOf(id);
  const tile = part && housePartTile(part, id, gate, false);
  if (!tile) return null;
  const roof = getRoof(id);
  if (roof) {
    const isSold = !isStarterRoof(id) && !roof.rewardOnly && gate.onSaleNow(roof);
    return { tile, design: roofDesignNameKey(roof.shape), shopTab: isSold ? 'house' : null };
  }
  const line = surfaceOf(part)?.line;
  const entry = line?.isStarter(id) ? undefined : line?.shopCatalog.find((one) => one.id === id);
  return { tile, shopTab: entry && gate.onSaleNow(entry) ? 'furniture' : null };
}
