import { View } from 'react-native';
import { useSettings } from '@/ui/locale/SettingsContext';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { TYPE_SCALE, type TypeName } from '@/ui/text/typeScale';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const TYPES = Object.keys(TYPE_SCALE) as TypeName[];

export function Texts() {
  const { colorTheme } = useTheme();
  const { t } = useSettings().i18n;
  return (
    <View style={{ gap: 8 }}>
      {TYPES.map((type) => (
        <CustomFontText key={type} type={type} style={{ color: AppColors.text[colorTheme] }}>
          {t('settingsPage.textSizePreview')}
        </CustomFontText>
      ))}
    </View>
  );
}
