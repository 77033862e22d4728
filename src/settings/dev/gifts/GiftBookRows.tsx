import { useNavigation } from '@react-navigation/native';
import { setGiftTodayOverride } from '@/gifts/book/guestClock';
import { openTreasureBook } from '@/gifts/book/openTreasureBook';
import type { FriendId } from '@/gifts/catalogue/friends';
import { readGiftLedger } from '@/gifts/ledger/giftLedger';
import { devReplaceGiftNewSeen } from '@/gifts/marks/giftNewSeen';
import { devReplaceGiftSetCompleteSeen } from '@/gifts/marks/giftSetCompleteSeen';
import { giftShareTarget } from '@/gifts/share/giftShareTarget';
import { useGiftShareSheet } from '@/gifts/share/useGiftShareSheet';
import { roomState } from '@/room/state/roomState';
import { DemoRows } from '@/settings/dev/DemoRows';

/** In the month of the first guest. */
const GUEST_DAY = '2026-11-15';

/** The treasure book, on any day and as if nobody had looked into it. */
export function GiftBookRows({ friend }: { friend: FriendId }) {
  const navigation = useNavigation();
  const share = useGiftShareSheet();
  const openOn = (day: string | null) => () => {
    setGiftTodayOverride(day);
    openTreasureBook(navigation, 'toast');
  };
  const forget = () => {
    devReplaceGiftNewSeen({});
    devReplaceGiftSetCompleteSeen({});
  };
  const shareLast = () => {
    const target = giftShareTarget(readGiftLedger(roomState.get().ledger), friend);
    if (target) share.open(target, 'album_header');
  };
  return (
    <>
      <DemoRows
        title="The book"
        demos={{
          'Open it': openOn(null),
          'Open it while a guest is here': openOn(GUEST_DAY),
          'Let all be new again': forget,
          'Share the last finished set': shareLast,
        }}
      />
      {share.element}
    </>
  );
}
