import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const CHOSEN_FILL = { light: AppColors.lightPurple, dark: '#3D2D6A' };

/** The rim keeps its purple at night, where words of that colour couldn't be read. */
export function useOptionColors(isChosen: boolean) {
  const { colorTheme } = useTheme();
  return isChosen
    ? { fill: CHOSEN_FILL[colorTheme], line: AppColors.purple, word: AppColors.accentText[colorTheme] }
    : {
        fill: AppColors.card[colorTheme],
        line: AppColors.grey,
        word: AppColors.text[colorTheme],
      };
}
