import { useOwedRewards } from '../claim/useOwedRewards';
import { useRoomClaim } from '../claim/RoomClaim';
import type { WaitingMail } from './MailboxDoor';

/** The coins for coming by today. */
export function useDailyCoins(): WaitingMail {
  const { collect } = useRoomClaim();
  return { waits: useOwedRewards().some(({ kind }) => kind === 'checkin'), open: collect };
}

/** Their coin stays at the mailbox until all of them have flown. */
export function useFlyingCoins(): WaitingMail {
  const { shown, collect } = useRoomClaim();
  return { waits: shown !== null, open: collect };
}
