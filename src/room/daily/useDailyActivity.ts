import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { STICKER_DRAWS_HERE } from '@/app/runtime/build/buildSwitches';
import type { DailyActivity } from '@/coins/earning/dailyRewards';
import { useRoom } from '@/room/state/roomState';
import { useData } from '@/stickers/store/useData';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';
import { useThanksDays } from '@/streaks/days/useThanksDays';

/** What today has seen besides entries. */
export function useDailyActivity(): DailyActivity {
  const { getThanksEnabled } = useRemoteConfig();
  const hasThanks = getThanksEnabled();
  const { days } = useThanksDays(hasThanks);
  const today = useLocalDateString();
  const drawDay = useRoom((room) => room.drawDay);
  const { dataLoadComplete, unlockedStickersHydrated, isCollectionComplete } = useData();
  // The shop is offered only while it has something to give.
  const isShopOpen = STICKER_DRAWS_HERE && dataLoadComplete && unlockedStickersHydrated;
  const canDraw = isShopOpen && !isCollectionComplete();
  return {
    ...(hasThanks && { thanksDays: [...days] }),
    ...(drawDay && { drawDay }),
    // A row that was done today stays until tomorrow.
    holdDraw: drawDay === today,
    collectionComplete: !canDraw,
  };
}
