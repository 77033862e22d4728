import type { WriteExtra } from '@/editor/save/writeExtras';
import { giftSaveHasEnough, type GiftSave } from '@/gifts/ledger/giftRules';
import { rollGiftForEntry } from '@/gifts/ledger/giftVisitWrites';
import { firstRunIsUnderWay } from '@/onboarding/useOnboarding';
import { recordNewEntry } from '@/room/state/coins';

/** What friends bring for one entry, for as long as its screen stands. */
export function createEntryGifts() {
  let entry: string | null = null;
  let isRolled = false;
  return {
    /** Null when the room could not note the entry. */
    recordEntry(entryKey: string): WriteExtra | null {
      entry = entryKey;
      return recordNewEntry(entryKey);
    },
    /** Lets the dice fall once there is enough on the page. */
    rollWhenReady(save: GiftSave): void {
      if (isRolled || !entry || !giftSaveHasEnough(save)) return;
      isRolled = rollGiftForEntry(entry, { firstRunInProgress: firstRunIsUnderWay() }) !== null;
    },
    // TODO: let friends come while the page is open. Until then their treasures wait in the mailbox.
    /** True when a visit plays now, which then shows the toast itself. */
    onSaveTapped: (_save: GiftSave, _showSaved: () => void): boolean => false,
    /** Settles when a visit that the entry has earned is over; null when there is none. */
    playBeforeLeave: (_save: GiftSave): Promise<void> | null => null,
    onLeave: (): void => undefined,
  };
}

export type EntryGifts = ReturnType<typeof createEntryGifts>;
