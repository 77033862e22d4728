import type { FriendId } from '@/gifts/catalogue/friends';
import type { GiftLedger } from '@/gifts/ledger/giftLedger';
import { setCompleteToReplay, type GiftSetCompletion } from '@/gifts/ledger/giftRules';

/** Returns the friend's set that the user completed most recently, even if its celebration was already shown. */
export const giftShareTarget = (gifts: GiftLedger, friend: FriendId): GiftSetCompletion | null =>
  setCompleteToReplay(gifts, friend);
