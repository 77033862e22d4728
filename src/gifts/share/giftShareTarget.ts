import type { FriendId } from '@/gifts/catalogue/friends';
import type { GiftLedger } from '@/gifts/ledger/giftLedger';
import { setCompleteToReplay, type GiftSetCompletion } from '@/gifts/ledger/giftRules';

/** The set that the friend has finished last, whether or not it was celebrated. */
export const giftShareTarget = (gifts: GiftLedger, friend: FriendId): GiftSetCompletion | null =>
  setCompleteToReplay(gifts, friend);
