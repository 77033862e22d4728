import { useNavigation } from '@react-navigation/native';
import { useSettings } from '@/ui/locale/SettingsContext';
import { StrokeIcon } from '@/ui/marks/StrokeIcon';
import { SettingsRow } from '@/ui/settings/SettingsRow';
import { SettingsIconFrame } from '@/ui/settings/SettingsRowIcon';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const COMPUTER_ICON_PATH =
  'M5.6 5H18.4A1.8 1.8 0 0 1 20.2 6.8V14.2A1.8 1.8 0 0 1 18.4 16H5.6A1.8 1.8 0 0 1 3.8 14.2V6.8A1.8 1.8 0 0 1 5.6 5Z' +
  'M12 16V19.4M8.6 19.4H15.4';

export function ComputerSignInRow() {
  const navigation = useNavigation();
  const { colorTheme } = useTheme();
  const { t } = useSettings().i18n;
  return (
    <SettingsRow
      icon={
        <SettingsIconFrame background={AppColors.settingsCardLavender[colorTheme]}>
          <StrokeIcon d={COMPUTER_ICON_PATH} color={AppColors.settingsRowIcon[colorTheme]} size={22} />
        </SettingsIconFrame>
      }
      label={t('computerSignIn.title')}
      accessory="chevron"
      onPress={() => navigation.navigate('SettingsComputerSignIn')}
      testID="computer-sign-in-row"
    />
  );
}
