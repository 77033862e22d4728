import type { RoomLedger } from '@/coins/ledger/ledger';
import type { CatalogGate } from '@/room/catalogue/catalogGate';
import { getRoomItem, SHOP_ROOM_CATALOG } from '@/room/catalogue/furniture';
import type { RoomItem } from '@/room/catalogue/types';
import { isSoldNow } from '@/room/shop/rules/isSoldNow';
import { balanceOf, ownedOf } from '@/room/state/roomState';
import { villageGiftCost } from '../rules/giftPrice';

/** A piece that the user can give, or why not now. */
export type GiftPiece = {
  item: RoomItem;
  source: 'shop' | 'bag';
  cost: number;
  /** Of a piece of the user's own: the copy that goes, and how many there are. */
  instanceId: string | null;
  count: number;
  block: 'hasIt' | 'tooDear' | null;
};

type Facts = { ledger: RoomLedger; friendOwns: readonly string[] };

function pieceOf(item: RoomItem, source: 'shop' | 'bag', { ledger, friendOwns }: Facts): GiftPiece {
  const cost = villageGiftCost({ source, price: item.price });
  const block = friendOwns.includes(item.id) ? 'hasIt' : cost > balanceOf(ledger) ? 'tooDear' : null;
  return { item, source, cost, instanceId: null, count: 1, block };
}

/** What the shop sells today, the cheapest first. */
export const shopGiftChoices = (gate: CatalogGate, facts: Facts): GiftPiece[] =>
  SHOP_ROOM_CATALOG.filter(({ id }) => isSoldNow(id, gate))
    .map((item) => pieceOf(item, 'shop', facts))
    .toSorted((one, other) => one.cost - other.cost);

/** Furniture of the user's that stands in no room. */
export function bagGiftChoices(placedIds: ReadonlySet<string>, facts: Facts): GiftPiece[] {
  const byItem = new Map<string, GiftPiece>();
  for (const { instanceId, itemId } of ownedOf(facts.ledger)) {
    const item = getRoomItem(itemId);
    if (!item || placedIds.has(instanceId)) continue;
    const known = byItem.get(itemId);
    byItem.set(
      itemId,
      known ? { ...known, count: known.count + 1 } : { ...pieceOf(item, 'bag', facts), instanceId },
    );
  }
  return [...byItem.values()];
}
