import { useOwedRewards } from '../claim/useOwedRewards';
import { useRoomScreen } from '../RoomScreenContext';
import type { WaitingMail } from './MailboxDoor';

/** The coins for coming by today. */
export function useDailyCoins(): WaitingMail {
  const { claim } = useRoomScreen();
  return { waits: useOwedRewards().some(({ kind }) => kind === 'checkin'), open: claim.collect };
}

/** Their coin stays at the mailbox until all of them have flown. */
export function useFlyingCoins(): WaitingMail {
  const { claim } = useRoomScreen();
  return { waits: claim.shown !== null, open: claim.collect };
}
