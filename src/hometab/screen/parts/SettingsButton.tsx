import { useSettings } from '@/ui/locale/SettingsContext';
import { FadesUnderMenu } from '../chrome/FadesUnderMenu';
import { RoomSettingsButton } from '../chrome/RoomSettingsButton';
import { useRoomScreen } from '../RoomScreenContext';

export function SettingsButton() {
  const { navigation, menuOpenWidth } = useRoomScreen();
  const { t } = useSettings().i18n;
  return (
    <FadesUnderMenu menuOpenWidth={menuOpenWidth}>
      <RoomSettingsButton
        label={t('tabs.settings')}
        onPress={() => navigation.navigate('SettingsScreen')}
        testID="room-settings"
      />
    </FadesUnderMenu>
  );
}
