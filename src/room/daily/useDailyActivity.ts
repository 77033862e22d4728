import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import type { DailyActivity } from '@/room/ledger/dailyRewards';
import { useRoom } from '@/room/state/roomState';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';
import { useThanksDays } from '@/streaks/days/useThanksDays';

/** What today has seen besides entries. */
export function useDailyActivity(): DailyActivity {
  const { getThanksEnabled } = useRemoteConfig();
  const hasThanks = getThanksEnabled();
  const { days } = useThanksDays(hasThanks);
  const today = useLocalDateString();
  const drawDay = useRoom((room) => room.drawDay);
  return {
    ...(hasThanks && { thanksDays: [...days] }),
    ...(drawDay && { drawDay }),
    // A row that was done today stays until tomorrow.
    holdDraw: drawDay === today,
    // TODO: ask the sticker book; as long as there are no draws, nothing is left to draw.
    collectionComplete: true,
  };
}
