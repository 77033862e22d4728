import { dayKey } from '@/app/runtime/days/dayKey';
import { shiftDay } from '@/app/runtime/days/shiftDay';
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
  const day = dayOfEntry(entryKey);
  // Changing an old entry calls no friend back to its day. An entry begun last night may be finished after midnight.
  if (day < shiftDay(dayKey(new Date()), -1)) return null;
  const chance = resolveGiftChance(getGiftVisitChance(), DEFAULT_GIFT_VISIT_CHANCE);
  const grants = rollGift(ledger, { day, entryKey, chance });
  return heldLedger.add({ grants }).grants.length > 0 ? roomState.get().ledger : null;
}

/** Its treasure lies on its page now, or was taken from the mailbox. */
export const placeGiftVisit = (visit: string): void => void addGrant(giftPlacedGrant(visit));
