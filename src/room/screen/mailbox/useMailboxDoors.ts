import type { MailboxDoor } from './MailboxDoor';
import { useDailyCoins, useFlyingCoins } from './coinDoors';
import { useLetters } from './useLetters';
import { useSeasonBox } from './useSeasonBox';

/** All that can wait at the mailbox: one line each. The first one that waits shows. */
export const useMailboxDoors = (): readonly MailboxDoor[] => [
  { bubble: 'coin', label: 'room.daily.claim', ...useFlyingCoins() },
  // TODO: the season's gifts, with the bubble "gift".
  { bubble: 'stickerBox', label: 'winterBox.arrival.pill', ...useSeasonBox() },
  // TODO: the parcels of the cat's friends, with the bubble "parcel".
  { bubble: 'coin', label: 'room.daily.claim', ...useDailyCoins() },
  { bubble: 'letter', label: 'room.mail.news', ...useLetters() },
];
