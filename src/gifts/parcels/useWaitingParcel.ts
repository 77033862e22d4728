import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { useEntries } from '@/data/entries/entriesState';
import { readGiftLedger } from '@/gifts/ledger/giftLedger';
import { useRoomLedger } from '@/room/state/roomState';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';
import { giftParcel, type GiftParcel } from './giftParcel';

/** Null also until the entries are there to which it belongs. */
export function useWaitingParcel(): GiftParcel | null {
  const today = useLocalDateString();
  const ledger = useRoomLedger();
  const hasEntries = useEntries(({ isHydrated }) => isHydrated);
  const { getGiftsEnabled } = useRemoteConfig();
  return getGiftsEnabled() && hasEntries ? giftParcel(readGiftLedger(ledger), today) : null;
}
