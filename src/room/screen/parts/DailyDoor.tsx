import { useEntries } from '@/data/entries/entriesState';
import { useDailyActivity } from '@/room/daily/useDailyActivity';
import { owedRewards } from '@/room/ledger/dailyRewards';
import { useRoomLedger } from '@/room/state/roomState';
import { noonOf } from '@/app/runtime/shiftDay';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';
import { useSettings } from '@/ui/locale/SettingsContext';
import { RoomDailyDoor } from '../chrome/RoomDailyDoor';
import { useRoomScreen } from '../RoomScreenContext';

export function DailyDoor() {
  const { navigation, menuOpenWidth } = useRoomScreen();
  const { t } = useSettings().i18n;
  const notes = useEntries(({ allNotes }) => allNotes);
  const owed = owedRewards(notes, useRoomLedger(), noonOf(useLocalDateString()), useDailyActivity());
  return (
    <RoomDailyDoor
      owed={owed.length > 0}
      label={t('room.daily.title')}
      onPress={() => navigation.navigate('RoomQuests', { entryPoint: 'room' })}
      menuOpenWidth={menuOpenWidth}
    />
  );
}
