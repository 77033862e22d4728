import { currentRemoteConfig } from '@/app/remote/useRemoteConfig';
import type { RoomLedger } from '@/coins/ledger/ledger';
import { addGrant, dayOfEntry } from '@/room/state/coins';
import { heldLedger } from '@/room/state/room';
import { roomState } from '@/room/state/roomState';
import { rollGift } from './giftRoll';
import { giftPlacedGrant } from './giftRows';
import { DEFAULT_GIFT_VISIT_CHANCE, resolveGiftChance } from './giftRules';

/** Gives the ledger when the dice have fallen; null for an entry that gets no roll, now or ever. */
export function rollGiftForEntry(
  entryKey: string,
  { firstRunInProgress }: { firstRunInProgress: boolean },
): RoomLedger | null {
  const { getGiftsEnabled, getGiftVisitChance } = currentRemoteConfig();
  const { isHydrated, ledger } = roomState.get();
  if (!isHydrated || !getGiftsEnabled() || firstRunInProgress) return null;
  const chance = resolveGiftChance(getGiftVisitChance(), DEFAULT_GIFT_VISIT_CHANCE);
  const grants = rollGift(ledger, { day: dayOfEntry(entryKey), entryKey, chance });
  return heldLedger.add({ grants }).grants.length > 0 ? roomState.get().ledger : null;
}

/** Its treasure lies on its page now, or was taken from the mailbox. */
export const placeGiftVisit = (visit: string): void => void addGrant(giftPlacedGrant(visit));
