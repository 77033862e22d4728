import type { RoomLedger } from '@/coins/ledger/ledger';
import type { OwnedInstance } from '@/coins/ledger/ownership';
import { newestKeptPurchaseOf, salePrice, sellablePurchase } from '@/coins/ledger/takeBack';
import type { RoomLook } from '@/room/model/roomHomes';
import type { StoredPiece } from '../storedPieces';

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

type Rooms = { ledger: RoomLedger; here: RoomLook; others: readonly RoomLook[] };

const SURFACES = { wallpaper: 'wall', floor: 'floor', window: 'window' } as const;
const idsOf = (rooms: readonly RoomLook[]): Placed =>
  new Set(rooms.flatMap(({ placements }) => placements.map(({ instanceId }) => instanceId)));

/** The sale of a stored piece; null for what isn't sold. */
export function saleOf(piece: StoredPiece, { ledger, here, others }: Rooms): SaleRequest | null {
  const itemId = piece.tile.id;
  if (piece.is === 'furniture') {
    const [placed, elsewhere] = [idsOf([here]), idsOf(others)];
    const quote = saleQuote(ledger, { itemId, instanceIds: saleOrder(piece.instances, placed, elsewhere) });
    if (!quote) return null;
    const { purchaseId } = quote;
    return {
      ...quote,
      itemId,
      kind: 'furniture',
      inUse: placed.has(purchaseId) || elsewhere.has(purchaseId),
    };
  }
  if (piece.is === 'garment' || piece.kind === 'roof') return null;
  const { kind } = piece;
  const quote = saleQuote(ledger, { itemId, instanceIds: [] });
  const inUse = [here, ...others].some((room) => room[SURFACES[kind]] === itemId);
  return quote && { ...quote, itemId, kind, inUse };
}
