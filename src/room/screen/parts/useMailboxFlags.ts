import type { MailboxFlags } from '@/room/mailbox/mailboxBubble';
import { useStickerSeasonBox } from '@/stickers/season/useStickerSeasonBox';
import { useOwedRewards } from '../claim/useOwedRewards';
import { useRoomScreen } from '../RoomScreenContext';

/** What waits at the mailbox: one line each. TODO: gifts and parcels. */
export const useMailboxFlags = (): MailboxFlags => ({
  claiming: useRoomScreen().claim.shown !== null,
  stickerBox: useStickerSeasonBox().doors.inMail,
  checkIn: useOwedRewards().some(({ kind }) => kind === 'checkin'),
});
