import type { MailboxFlags } from '@/room/mailbox/mailboxBubble';
import { useOwedRewards } from '../claim/useOwedRewards';
import { useRoomScreen } from '../RoomScreenContext';

/** What waits at the mailbox: one line each. TODO: gifts, season boxes and parcels. */
export const useMailboxFlags = (): MailboxFlags => ({
  claiming: useRoomScreen().claim.shown !== null,
  checkIn: useOwedRewards().some(({ kind }) => kind === 'checkin'),
});
