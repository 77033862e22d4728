import { noonOf } from '@/app/runtime/shiftDay';
import { useEntries } from '@/data/entries/entriesState';
import { useDailyActivity } from '@/room/daily/useDailyActivity';
import { owedRewards, type QuestReward } from '@/room/ledger/dailyRewards';
import { useRoomLedger } from '@/room/state/roomState';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';

/** What can be collected today. */
export function useOwedRewards(): QuestReward[] {
  const notes = useEntries(({ allNotes }) => allNotes);
  const ledger = useRoomLedger();
  return owedRewards(notes, ledger, noonOf(useLocalDateString()), useDailyActivity());
}
