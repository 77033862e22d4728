import type { RoomLedger } from '@/coins/ledger/ledger';
import { hasVillageGiftIn, villageGiftInRow } from '@/coins/ledger/villageRows';
import { getRoomItem } from '@/room/catalogue/furniture';
import { heldLedger } from '@/room/state/room';
import { isItemOwned } from '@/room/state/roomState';
import { dropVillageInboxGift } from '@/village/inbox/villageInbox';
import type { InboxGift } from '@/village/records/VillageInbox';
import { isVillageFailure, type VillageFailure } from '@/village/server/askVillage';
import { openVillageGift } from '@/village/server/sendings';
import { noteVillageFailure } from '@/village/store/refreshVillage';

/** What a present is worth here: a piece for the storage, or coins for one that is there already. */
export type VillageGiftReceipt = { kind: 'piece' | 'coins'; price: number } | { kind: 'unknown'; price: 0 };

/** The price is this app's own, never the one that the giver names. */
export function giftReceipt(itemId: string, ledger: RoomLedger): VillageGiftReceipt {
  const item = getRoomItem(itemId);
  if (!item) return { kind: 'unknown', price: 0 };
  return { kind: isItemOwned(ledger, itemId) ? 'coins' : 'piece', price: item.price };
}

type Opening = 'opened' | 'unknown' | 'not_found' | VillageFailure['status'];

/** Opens it at the server first: it then waits here until it is in the storage, however often the app ends. */
export async function openVillageInboxGift(gift: InboxGift, receipt: VillageGiftReceipt): Promise<Opening> {
  if (receipt.kind === 'unknown') return 'unknown';
  if (!heldLedger.isReadable()) return 'unreachable';
  const answer = await openVillageGift(gift.id);
  if (isVillageFailure(answer)) {
    noteVillageFailure(answer);
    return answer.status;
  }
  if (answer.status === 'not_found') {
    dropVillageInboxGift(gift.id);
    return 'not_found';
  }
  const booked = await heldLedger.spend<'there'>((ledger) => {
    if (hasVillageGiftIn(ledger, gift.id)) return 'there';
    const { price, kind } = receipt;
    const row = villageGiftInRow({ giftId: gift.id, itemId: gift.item, price, asCoins: kind === 'coins' });
    return 'grant' in row ? { grants: [row.grant] } : { purchases: [row.purchase] };
  });
  return booked.status === 'unavailable' ? 'unreachable' : 'opened';
}

/** Presents that still stand in the room: the ledger tells, since the app may have ended while one was opened. */
export const homeGiftBoxes = (gifts: readonly InboxGift[], ledger: RoomLedger): InboxGift[] =>
  gifts.filter(({ id }) => !hasVillageGiftIn(ledger, id));

/** Opened presents whose giver still waits for a word. */
export const answerableVillageGifts = (
  gifts: readonly InboxGift[],
  ledger: RoomLedger,
  from?: string,
): InboxGift[] =>
  gifts.filter((gift) => hasVillageGiftIn(ledger, gift.id) && (from === undefined || gift.from === from));
