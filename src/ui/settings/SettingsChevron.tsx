import { rtlMirror } from '@/ui/locale/direction';
import { StrokeIcon } from '@/ui/marks/StrokeIcon';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

export function SettingsChevron() {
  const { colorTheme } = useTheme();
  return (
    <StrokeIcon
      d="M7.5 4L13.5 10L7.5 16"
      color={AppColors.faintText[colorTheme]}
      size={20}
      grid={20}
      strokeWidth={1.8}
      style={rtlMirror()}
    />
  );
}
