import type { RoomLedger } from '@/room/ledger/ledger';
import type { OwnedInstance } from '@/room/ledger/ownership';
import { newestKeptPurchaseOf, salePrice, sellablePurchase } from '@/room/ledger/takeBack';

/** What one piece would bring, and the purchase that would go back. */
export type SaleQuote = { purchaseId: string; amount: number };

export type SaleKind = 'furniture' | 'wallpaper' | 'floor' | 'window';

/** A sale that waits for the user's word. */
export type SaleRequest = SaleQuote & {
  itemId: string;
  kind: SaleKind;
  /** It stands in a room, or is the surface in use. */
  inUse: boolean;
};

type Placed = ReadonlySet<string>;

/** Which copy goes first: one that stands nowhere, else one that the user sees leave. */
export function saleOrder(instances: readonly OwnedInstance[], here: Placed, elsewhere: Placed): string[] {
  const ids = instances.map(({ instanceId }) => instanceId);
  const isFree = (id: string) => !here.has(id) && !elsewhere.has(id);
  const newestFirst = ids.toReversed();
  return [
    ...ids.filter(isFree),
    ...newestFirst.filter((id) => here.has(id)),
    ...newestFirst.filter((id) => !here.has(id) && elsewhere.has(id)),
  ];
}

/** Null for what can't be sold, and for presents that would bring nothing. */
export function saleQuote(
  ledger: RoomLedger,
  { itemId, instanceIds }: { itemId: string; instanceIds: readonly string[] },
): SaleQuote | null {
  const newest = newestKeptPurchaseOf(ledger, itemId);
  const candidates = instanceIds.length > 0 || !newest ? instanceIds : [newest.id];
  for (const id of candidates) {
    const purchase = sellablePurchase(ledger, id);
    const amount = purchase ? salePrice(purchase) : 0;
    if (purchase && amount > 0) return { purchaseId: purchase.id, amount };
  }
  return null;
}
