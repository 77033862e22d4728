import { StrokeIcon } from '@/ui/marks/StrokeIcon';
import { SettingsIconFrame } from '@/ui/settings/SettingsRowIcon';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const PERSON = 'M12 4A3.9 3.9 0 1 1 11.99 4M4.8 20C5.5 16.2 8.3 14.4 12 14.4C15.7 14.4 18.5 16.2 19.2 20';

/** An icon with the first letter of the account owner's name, or with a person if the name is unknown. */
export function AccountMark({ name }: { name: string | null }) {
  const { colorTheme } = useTheme();
  const color = AppColors.settingsRowIcon[colorTheme];
  const [letter] = name ?? '';
  return (
    <SettingsIconFrame background={AppColors.settingsCardLavender[colorTheme]}>
      {letter ? (
        <CustomFontText type="sectionTitle" maxFontSizeMultiplier={1} style={{ color }}>
          {letter.toLocaleUpperCase()}
        </CustomFontText>
      ) : (
        <StrokeIcon d={PERSON} color={color} size={22} />
      )}
    </SettingsIconFrame>
  );
}
