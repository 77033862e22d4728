import Svg, { Path } from 'react-native-svg';
import { rtlMirror } from '@/ui/locale/direction';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

export function SettingsChevron() {
  const { colorTheme } = useTheme();
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" style={rtlMirror()}>
      <Path
        d="M7.5 4L13.5 10L7.5 16"
        fill="none"
        stroke={AppColors.settingsChevron[colorTheme]}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
