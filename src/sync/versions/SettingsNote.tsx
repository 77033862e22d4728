import { SettingsCard } from '@/ui/settings/SettingsCard';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

/** A sentence that is shown instead of an empty list. */
export function SettingsNote({ children }: { children: string }) {
  const { colorTheme } = useTheme();
  return (
    <SettingsCard>
      <CustomFontText type="label" style={{ textAlign: 'center', color: AppColors.text[colorTheme] }}>
        {children}
      </CustomFontText>
    </SettingsCard>
  );
}
