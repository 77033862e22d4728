import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const CHOSEN_FILL = { light: AppColors.lightPurple, dark: '#3D2D6A' };

export function useOptionColors(isChosen: boolean) {
  const { colorTheme } = useTheme();
  return isChosen
    ? { fill: CHOSEN_FILL[colorTheme], line: AppColors.purple }
    : { fill: AppColors.noteListContainerBackground[colorTheme], line: AppColors.grey };
}
